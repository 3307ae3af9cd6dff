import { getStoredAccessory } from '#connectivity/accessory';
import {
  isTextMessagesSettingEnabled,
  retrieveAccessorySetting,
  SettingFeatureV1,
} from '#connectivity/settings';
import type { LoadedCard } from '#home/contract';
import { describeError, Log } from '#platform/utilities';

import {
  isTextMessagesEducationCardFeatureEnabled,
  isViewEducationTipsVideosFeatureEnabled,
} from './isFGSFeatureEnabled';
import { VIDEO_CARD_INDEXES, type VideoCardData } from './VideoCardData';
import { wasVisited } from './visited';

export const TEXT_MESSAGES_EDUCATION_CARD_PCT = 'pct://accessory/TextMessagesCard';
export const ACCESSORY_EDUCATION_VIDEO_CARD_PCT = 'pct://accessory/AccessoryEducationVideoCard';

const LOG_TAG = 'TextMessageEducationCardProvider';

/** The card is for a band that says that its text messages are off. */
export async function getTextMessagesCardData(): Promise<LoadedCard[]> {
  const band = await getStoredAccessory();
  if (!band || (await wasVisited('textMessages'))) return [];

  try {
    const [isEnabled, setting] = await Promise.all([
      isTextMessagesEducationCardFeatureEnabled(),
      retrieveAccessorySetting(band, SettingFeatureV1.TEXT_MESSAGES_V1),
    ]);
    if (!isEnabled || isTextMessagesSettingEnabled(setting)) return [];
    return [{ key: TEXT_MESSAGES_EDUCATION_CARD_PCT, data: {} }];
  } catch (error) {
    Log.error(LOG_TAG, `Error while retrieving conditions: ${describeError(error)}`);
    return [];
  }
}

export async function getAccessoryEducationVideoCardData(): Promise<LoadedCard<VideoCardData>[]> {
  const [isEnabled, ...visited] = await Promise.all([
    isViewEducationTipsVideosFeatureEnabled(),
    ...VIDEO_CARD_INDEXES.map(wasVisited),
  ]);
  if (!isEnabled) return [];

  return VIDEO_CARD_INDEXES.filter((_, at) => !visited[at]).map((cardIndex) => ({
    key: `${ACCESSORY_EDUCATION_VIDEO_CARD_PCT}/${cardIndex}`,
    data: { cardIndex },
  }));
}

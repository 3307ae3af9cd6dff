import { loadWhenShown } from '#core/manifest';
import {
  SlotLayoutLevel,
  type CardBatches,
  type LoadedCard,
  type PresentableDataRequest,
  type RegisteredCard,
} from '#home/contract';
import { describeError } from '#platform/utilities';

import { isTooYoungForScans } from '../../common';
import {
  checkLastScanWithin24Hours,
  findNewestWithVbf,
  isManualWeightRecord,
  type VbcScans,
} from '../../history';
import { fetchProfileIfPossible, log } from '../feedData';
import { loadScans } from '../loadScans';
import {
  ACCURACY_KEY,
  CONGRATULATIONS_KEY,
  EDUCATION_CARDS,
  EDUCATION_KEY,
  LAUNCH_CARDS,
  Lesson,
  NEW_METRICS_KEY,
  NEW_USER_KEY,
  REMINDER_KEY,
  type BodyHomeFeedCardData,
} from './cards';
import {
  type ActivityData,
  fetchActivityData,
  fetchTakeScanReminderProps,
} from './reminder/fetchTakeScanReminderProps';

const component = loadWhenShown(() => import('./BodyHomeFeedCard'));

type Card = LoadedCard<BodyHomeFeedCardData>;

/** Subjects of cards. The feed shows only one card of each subject at a time. */
const SUBJECTS = { accuracy: 'accuracy', news: 'newMetrics' };

const LESSONS: Record<string, readonly Card[]> = {
  [EDUCATION_KEY]: EDUCATION_CARDS.map((cardType) => ({
    key: `${EDUCATION_KEY}/${cardType}`,
    data: { type: 'education', cardType },
    slotLayoutMetadata: cardType === 'Accuracy' ? { featureId: SUBJECTS.accuracy } : undefined,
  })),
  [ACCURACY_KEY]: [{ key: ACCURACY_KEY, data: { type: 'accuracy' } }],
};

/** Cards that invite to scans or explain them. All others are about scans that were taken. */
const INVITATIONS = [NEW_USER_KEY, REMINDER_KEY, ...Object.keys(LESSONS)];

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield [
    { key: CONGRATULATIONS_KEY, slotType: 'feed', level: SlotLayoutLevel.High, priority: 500 },
    { key: REMINDER_KEY, slotType: 'feed', level: SlotLayoutLevel.High, priority: 600 },
    // This card comes below all news.
    { key: NEW_USER_KEY, slotType: 'feed', priority: 1000 },
    { key: NEW_METRICS_KEY, slotType: 'whatsNew', featureId: SUBJECTS.news },
    { key: EDUCATION_KEY, slotType: 'education' },
    { key: ACCURACY_KEY, slotType: 'tip', featureId: SUBJECTS.accuracy },
  ].map(({ key, slotType, ...slotLayoutMetadata }) => ({
    key,
    slotType,
    component,
    slotLayoutMetadata,
    // Lessons are remembered, or they would miss the day's deal: home's start doesn't wait for the
    // profile.
    remembered: key in LESSONS ? async () => ({ data: Lesson }) : undefined,
  }));
}

async function isFirstScanNew(scans: VbcScans): Promise<boolean> {
  const isFirst = scans.filterNot(isManualWeightRecord).size === 1;
  return isFirst && checkLastScanWithin24Hours();
}

/**
 * Reads the activity, but goes on without it: the day that a scan is due matters more than the
 * points.
 */
async function fetchActivityIfPossible(): Promise<ActivityData> {
  try {
    return await fetchActivityData();
  } catch (error) {
    log.warn(`The reminder doesn't know the activity: ${describeError(error)}`);
    return { type: 'CURRENT_MONTH', averageWeeklyActivityScore: null };
  }
}

async function chooseCards(key: string, scans: VbcScans): Promise<readonly Card[]> {
  if (key === CONGRATULATIONS_KEY && (await isFirstScanNew(scans))) {
    return [{ key, data: { type: 'congratulations' } }];
  }
  if (key === NEW_USER_KEY && scans.isEmpty()) {
    return [{ key, data: { type: 'new-user', profile: await fetchProfileIfPossible() } }];
  }
  if (key === NEW_METRICS_KEY && findNewestWithVbf(scans)) {
    return LAUNCH_CARDS.map((cardType) => ({
      key: `${key}/${cardType}`,
      data: { type: 'launch', cardType },
    }));
  }
  if (key === REMINDER_KEY) {
    const reminder = await fetchTakeScanReminderProps(
      scans,
      fetchProfileIfPossible,
      fetchActivityIfPossible,
    );
    if (reminder) return [{ key, data: { type: 'reminder', reminder } }];
  }
  return [];
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  const cards = LESSONS[key] ?? (await chooseCards(key, await loadScans()));
  const isRefused = cards.length > 0 && INVITATIONS.includes(key) && (await isTooYoungForScans());
  yield isRefused ? [] : cards;
}

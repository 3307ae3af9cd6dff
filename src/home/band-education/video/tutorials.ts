import type { ComponentType } from 'react';

import type { FilmName } from '#native';
import { createVideoSet } from '#platform/media-metadata';
import { buildSettings } from '#platform/utilities';

import * as pictures from '../pictures';
import type { TitleKey } from '../strings';

export interface Tutorial {
  /** A still picture that covers the video until the person first plays it. */
  staticAsset: ComponentType;
  /** An asset id of the media metadata service. */
  readonly metadataId: string;
  title: TitleKey;
}

/** Describes a tutorial. Its id is a setting of the build, which is read only when it's used. */
function tutorial(name: FilmName, staticAsset: ComponentType, title: TitleKey): Tutorial {
  return {
    staticAsset,
    title,
    get metadataId() {
      return buildSettings.get(`mediaMetadataAsset${name}`);
    },
  };
}

/** The tutorials in the order of the tips page. */
export const tutorials = {
  HowToWear: tutorial('HowToWear', pictures.howToWear, 'how_to_wear'),
  HowToUseNightMode: tutorial(
    'HowToUseNightMode',
    pictures.howToScheduleNightMode,
    'how_to_use_night_mode',
  ),
  HowToChangeBand: tutorial(
    'HowToChangeBand',
    pictures.howToReplaceOrRemoveBand,
    'how_to_change_band',
  ),
  HowToCharge: tutorial('HowToCharge', pictures.howToCharge, 'how_to_charge'),
  HowToCheckBloodOxygen: tutorial(
    'HowToCheckBloodOxygen',
    pictures.howToCheckOxygenLevel,
    'how_to_check_blood_oxygen',
  ),
  HowToNavigateYourScreen: tutorial(
    'HowToNavigateYourScreen',
    pictures.howToNavigateScreen,
    'how_to_navigate_your_screen',
  ),
  HowToSetScreenBrightness: tutorial(
    'HowToSetScreenBrightness',
    pictures.howToAdjustBrightness,
    'how_to_set_screen_brightness',
  ),
  HowToDisableRaiseToWake: tutorial(
    'HowToDisableRaiseToWake',
    pictures.howToEnableOrDisableRaiseToWake,
    'how_to_disable_raise_to_wake',
  ),
  HowToStartWorkOut: tutorial(
    'HowToStartWorkOut',
    pictures.howToStartOrEndWorkout,
    'how_to_start_work_out',
  ),
  HowToSetTimer: tutorial('HowToSetTimer', pictures.howToSetTimersAndAlarms, 'how_to_set_timer'),
  HowToSetMovementReminder: tutorial(
    'HowToSetMovementReminder',
    pictures.howToSetMovementReminders,
    'how_to_set_movement_reminder',
  ),
};

export const cachedAccessoryFeedCardsVideoAssets = createVideoSet(() =>
  Object.values(tutorials).map(({ metadataId }) => metadataId),
);

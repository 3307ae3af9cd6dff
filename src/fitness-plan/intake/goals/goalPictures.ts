import { recordUnexpectedError } from '#fitness-plan/base';
import { PfpDadeLog } from '#fitness-plan/metrics';
import {
  BodyIconColorable,
  DadeIntensityTrendDown,
  DadeIntensityTrendUp,
  DadeResultsHeartRateIconBeta,
  IconMobilityDark,
  PhotoBodyScanFemale,
  PhotoBodyScanMale,
  PhotoMovement,
  PhotoRestingHeartRateFemale,
  PhotoRestingHeartRateMale,
} from '#fitness-plan/pictures';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import type { UserProfile } from '#platform/persons';
import type { Icon, Picture } from '#ui/icons';

import { logInvalidGoal } from './goalTexts';

type Goal = OutcomeGoalTypeEnum;

const HEADLINE_ICONS: Partial<Record<Goal, Icon>> = {
  GAIN_MUSCLE: BodyIconColorable,
  LOSE_FAT: BodyIconColorable,
  CARDIO_OVERALL: DadeResultsHeartRateIconBeta,
  MOVE_BETTER: IconMobilityDark,
};

const TREND_ICONS: Partial<Record<Goal, Icon>> = {
  GAIN_MUSCLE: DadeIntensityTrendUp,
  LOSE_FAT: DadeIntensityTrendDown,
  CARDIO_OVERALL: DadeIntensityTrendDown,
};

const bodyScan = { Female: PhotoBodyScanFemale, Male: PhotoBodyScanMale };
const heartRate = { Female: PhotoRestingHeartRateFemale, Male: PhotoRestingHeartRateMale };
const movement = { Female: PhotoMovement, Male: PhotoMovement };
const PHOTOS = {
  GAIN_MUSCLE: bodyScan,
  LOSE_FAT: bodyScan,
  CARDIO_OVERALL: heartRate,
  MOVE_BETTER: movement,
  NO_GOAL: { Female: PhotoBodyScanFemale, Male: PhotoBodyScanFemale },
};

export function getMetricDetailsGoalHeadlineIcon(goal: Goal): Icon | undefined {
  const icon = HEADLINE_ICONS[goal];
  if (!icon) PfpDadeLog.error("Couldn't match headline icon for the current goal");
  return icon;
}

/** The arrow for the direction in which the figure should change. A movement score has none. */
export function getIntensityPickerCardTrendIcon(goal: Goal): Icon | undefined {
  if (goal === 'NO_GOAL') logInvalidGoal(goal);
  return TREND_ICONS[goal];
}

/** The header's picture, which is the same for everybody. */
export function getHeaderImageSrcBeforeBeta3(goal: Goal): Picture {
  if (goal === 'NO_GOAL') {
    recordUnexpectedError('NO_GOAL-DAdEResultsPage-getHeaderImageSrcBeforeBeta3');
  }
  return PHOTOS[goal][goal === 'CARDIO_OVERALL' ? 'Male' : 'Female'];
}

export function getHeaderImageSrcFromBeta3(goal: Goal, sex: UserProfile['sex']): Picture {
  if (!sex) return getHeaderImageSrcBeforeBeta3(goal);
  if (goal === 'NO_GOAL') {
    recordUnexpectedError('NO_GOAL-DAdEResultsPage-getHeaderImageSrcFromBeta3');
  }
  return PHOTOS[goal][sex === 'Female' ? 'Female' : 'Male'];
}

/** The photos' width divided by their height, unless they are cut otherwise. */
export const PHOTO_ASPECT_RATIO = 375 / 320;

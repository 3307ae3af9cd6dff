import { bodyFatScales } from '#body-scan';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { range } from '#platform/utilities';

import {
  DADE_MAX_AGE,
  WORKOUTS_PER_WEEK,
  type DadeCohort,
  type EffortLevel,
  type ExpectedChange,
} from './DadeCohort';

// The promised changes are the lower and middle results of published reviews, for people who train
// as often as they plan to: ¬ - Body fat: Wewege et al., "The Effect of Resistance Training in
// Healthy Adults on Body Fat Percentage, Fat Mass and Visceral Fat", Sports Medicine 52 (2022). For
// those with more of it: Wewege et al., "The effects of high-intensity interval training vs.
// moderate-intensity continuous training on body composition in overweight and obese adults",
// Obesity Reviews 18 (2017). ¬ - Muscle: Benito et al., "A Systematic Review with Meta-Analysis of
// the Effect of Resistance Training on Whole-Body Muscle Growth in Healthy Adult Males",
// International Journal of Environmental Research and Public Health 17 (2020); Hagstrom et al.,
// "The Effect of Resistance Training in Women on Dynamic Strength and Muscular Hypertrophy", Sports
// Medicine 50 (2020). ¬ - Resting heart rate: Reimers et al., "Effects of Exercise on the Resting
// Heart Rate", Journal of Clinical Medicine 7 (2018). It falls further in those who start higher.

const GENDERS = ['female', 'male'] as const;
const ADULT = 18;
/** Lower figures mean "not measured", which comes as 0. */
const MEASURED = 1;
const NO_LIMIT = Number.MAX_SAFE_INTEGER;

type Change = readonly [min: number, max: number];
type Changes = Record<EffortLevel, Change>;

const mapChanges = <Value>(
  { beginner, medium, hard }: Changes,
  toValue: (change: Change) => Value,
): Record<EffortLevel, Value> => ({
  beginner: toValue(beginner),
  medium: toValue(medium),
  hard: toValue(hard),
});

const roundToTenth = (value: number) => Math.round(value * 10) / 10;

/** The figure changes evenly over the weeks of a plan. */
function changeOver(weeks: number, changes: Changes) {
  const reachedIn = (week: number, [min, max]: Change): ExpectedChange => ({
    min: roundToTenth((min * week) / weeks),
    max: roundToTenth((max * week) / weeks),
  });
  return {
    expectedTarget: mapChanges(changes, (change) => reachedIn(weeks, change)),
    expectedProgress: mapChanges(changes, (change) =>
      range(1, weeks + 1).map((week) => reachedIn(week, change)),
    ),
  };
}

const LONG_PLAN = 12;
const SHORT_PLAN = 4;

/** The ranges are those of the body scan's own pages. The normal range has to come second. */
function bodyFatCohorts(): DadeCohort[] {
  return bodyFatScales.flatMap((scale) =>
    GENDERS.flatMap((gender): DadeCohort[] => {
      const [tooLow, lean, , high, veryHigh] =
        gender === 'male'
          ? scale.maleBodyFatRangeStartingPercentages
          : scale.femaleBodyFatRangeStartingPercentages;
      const people = {
        gender,
        ageRange: {
          from: scale.lowerAgeLimit,
          to: Math.min(scale.upperAgeLimit + 1, DADE_MAX_AGE),
        },
        workoutsPerWeek: WORKOUTS_PER_WEEK,
      };
      return [
        // People with too little body fat get no target to lose more.
        { ...people, metricRange: { from: tooLow, to: lean } },
        {
          ...people,
          metricRange: { from: lean, to: high },
          ...changeOver(LONG_PLAN, { beginner: [0.5, 1], medium: [1, 1.5], hard: [1, 2] }),
        },
        {
          ...people,
          metricRange: { from: high, to: veryHigh },
          ...changeOver(LONG_PLAN, { beginner: [1, 1.5], medium: [1, 2], hard: [1.5, 2.5] }),
        },
        {
          ...people,
          metricRange: { from: veryHigh, to: NO_LIMIT },
          ...changeOver(LONG_PLAN, { beginner: [1, 2], medium: [1.5, 2.5], hard: [2, 3] }),
        },
      ];
    }),
  );
}

/** Older people build muscle more slowly. */
const MUSCLE_BY_AGE: readonly [from: number, to: number, changes: Changes][] = [
  [ADULT, 60, { beginner: [0.5, 1], medium: [1, 1.5], hard: [1, 2] }],
  [60, DADE_MAX_AGE, { beginner: [0.5, 1], medium: [0.5, 1], hard: [0.5, 1.5] }],
];

const HEART_RATE_AT_START: readonly [from: number, to: number, changes: Changes][] = [
  [MEASURED, 60, { beginner: [0, 1], medium: [0, 1], hard: [0, 2] }],
  [60, 75, { beginner: [1, 2], medium: [1, 2], hard: [1, 3] }],
  [75, NO_LIMIT, { beginner: [1, 3], medium: [2, 4], hard: [2, 5] }],
];

const muscleCohorts = () =>
  GENDERS.flatMap((gender) =>
    MUSCLE_BY_AGE.map(([from, to, changes]): DadeCohort => ({
      gender,
      ageRange: { from, to },
      metricRange: { from: MEASURED, to: NO_LIMIT },
      workoutsPerWeek: WORKOUTS_PER_WEEK,
      ...changeOver(LONG_PLAN, changes),
    })),
  );

const heartRateCohorts = () =>
  GENDERS.flatMap((gender) =>
    HEART_RATE_AT_START.map(([from, to, changes]): DadeCohort => ({
      gender,
      ageRange: { from: ADULT, to: DADE_MAX_AGE },
      metricRange: { from, to },
      workoutsPerWeek: WORKOUTS_PER_WEEK,
      ...changeOver(SHORT_PLAN, changes),
    })),
  );

interface DadeModel {
  /** The cohorts in their order. The first that fits a person is used. */
  cohortData: readonly DadeCohort[];
}

export const MODEL_DATA: Partial<Record<OutcomeGoalTypeEnum, DadeModel>> = {
  LOSE_FAT: { cohortData: bodyFatCohorts() },
  GAIN_MUSCLE: { cohortData: muscleCohorts() },
  CARDIO_OVERALL: { cohortData: heartRateCohorts() },
};

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { log } from '../../base/log';
import type { FitnessMetric, Score } from '../../base/records';
import { braskLocalization } from '../../strings';

const { getString } = braskLocalization;

/** The ranges. Both bounds are included. */
export const SCORE_RANGE_TABLE = {
  RANGE_1: {
    MIN: 0,
    MAX: 59,
    STATIC_NAME: 'range_1',
    GRADIENT_START_COLOR: colors.tropical300,
    GRADIENT_END_COLOR: colors.desert500,
  },
  RANGE_2: {
    MIN: 60,
    MAX: 69,
    STATIC_NAME: 'range_2',
    GRADIENT_START_COLOR: colors.desert500,
    GRADIENT_END_COLOR: colors.desert400,
  },
  RANGE_3: {
    MIN: 70,
    MAX: 79,
    STATIC_NAME: 'range_3',
    GRADIENT_START_COLOR: colors.desert400,
    GRADIENT_END_COLOR: colors.desert300,
  },
  RANGE_4: {
    MIN: 80,
    MAX: 89,
    STATIC_NAME: 'range_4',
    GRADIENT_START_COLOR: colors.desert300,
    GRADIENT_END_COLOR: colors.brand400,
  },
  RANGE_5: {
    MIN: 90,
    MAX: 100,
    STATIC_NAME: 'range_5',
    GRADIENT_START_COLOR: colors.brand400,
    GRADIENT_END_COLOR: colors.brand500,
  },
} as const;

export type ScoreRangeName = keyof typeof SCORE_RANGE_TABLE;
export type ScoreRange = (typeof SCORE_RANGE_TABLE)[ScoreRangeName];

/** The ranges from the lowest to the highest. */
export const SCORE_RANGE_NAMES = [
  'RANGE_1',
  'RANGE_2',
  'RANGE_3',
  'RANGE_4',
  'RANGE_5',
] as const satisfies readonly ScoreRangeName[];

/** Gives the name of a score's range. "UNKNOWN" if the score is missing or not valid. */
export function scoreToRangeName(score: Score | undefined): ScoreRangeName | 'UNKNOWN' {
  if (score === null || score === undefined) return 'UNKNOWN';
  if (score < 0 || score > 100) {
    log.warn('Score not in supported range limits (0-100)');
    return 'UNKNOWN';
  }
  const name = SCORE_RANGE_NAMES.find((one) => score <= SCORE_RANGE_TABLE[one].MAX);
  if (!name) log.warn('Score is not a number');
  return name ?? 'UNKNOWN';
}

/** Gives a score's range. Undefined if the score isn't known. */
export function scoreToRange(score: Score | undefined): ScoreRange | undefined {
  const name = scoreToRangeName(score);
  return name === 'UNKNOWN' ? undefined : SCORE_RANGE_TABLE[name];
}

export const titleOfRange = ({ STATIC_NAME }: ScoreRange): string =>
  getString(`${STATIC_NAME}_descriptor_of_category`);

export interface ScoreRangeDescription {
  min: number;
  max: number;
  title: string;
  description: string;
}

/** Describes what a score means for a metric. */
export function getScoreRangeDescription(
  metric: FitnessMetric,
  score: Score,
): ScoreRangeDescription {
  const known = scoreToRange(score);
  if (!known) log.error(`Score out of bounds for metric ${metric}`);
  const range = known ?? SCORE_RANGE_TABLE.RANGE_1;

  return {
    min: range.MIN,
    max: range.MAX,
    title: titleOfRange(range),
    description: getString(`${metric}_${range.STATIC_NAME}_description`),
  };
}

/** Gives the texts for a card about a range. */
export function rangeToScoreEducationData(name: ScoreRangeName) {
  const range = SCORE_RANGE_TABLE[name];
  return {
    title: titleOfRange(range),
    minValue: range.MIN,
    maxValue: range.MAX,
    text: getString(`${range.STATIC_NAME}_education`),
  };
}

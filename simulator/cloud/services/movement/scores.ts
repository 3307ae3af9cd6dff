/*
 * Makes up the scores of one assessment with dice created from the session's id, the person and
 * the start. A usual level comes first, each region is scored around it, and the total is the mean
 * of the three metrics. The regions are then ordered from weakest to strongest, which decides the
 * recommendations; `weeklySetOf` later goes through the sets in that order.
 */
import { DateTime } from 'luxon';

import { createDice } from '#simulator/people';

import { correctiveSets } from '../exerciseCatalog/exercises';

const HISTORY_BEGINS = DateTime.utc(2021);
const SETS_RECOMMENDED = 3;

type Region = 'upper' | 'hips' | 'trunk' | 'lower';

const REGIONS: readonly Region[] = ['upper', 'hips', 'trunk', 'lower'];

/** The catalog's workouts for each region of the body. */
const WORKOUTS: Record<Region, string> = {
  upper: 'workout-shoulder-care-beginner',
  hips: 'workout-hip-opener-beginner',
  trunk: 'workout-strong-core-beginner',
  lower: 'workout-legs-beginner',
};

const toScore = (value: number) => Math.round(Math.min(100, Math.max(0, value)));
/**
 * The list must not be empty, or the result is NaN.
 */
const mean = (values: readonly number[]) =>
  toScore(values.reduce((sum, value) => sum + value, 0) / values.length);

/**
 * Believable scores of one assessment. People get better over the years. Whoever didn't move at all
 * has 0 everywhere.
 */
export function scoreMovement(
  { personId, id, start }: { personId: string; id: string; start: DateTime },
  { hasMoved = true } = {},
) {
  const roll = createDice(`movement ${id}`, personId, start);
  // The level rises by 5 a year for six years. A start in January 2024 gives about 58 + 15 = 73
  // before the roll, and from 2027 on it stays at 88.
  const usual = 58 + 5 * Math.min(6, start.diff(HISTORY_BEGINS, 'years').years) + roll(-3, 3);
  const score = () => (hasMoved ? toScore(usual + roll(-10, 10)) : 0);

  const stability = { upper: score(), hips: score(), trunk: score(), lower: score() };
  const mobility = { upper: score(), hips: score(), lower: score() };
  const metrics = {
    stability: mean(Object.values(stability)),
    mobility: mean(Object.values(mobility)),
    posture: score(),
  };

  // The trunk has no mobility score, so 100 takes its place and leaves stability to decide.
  const lowestOf = (region: Region) =>
    Math.min(stability[region], region === 'trunk' ? 100 : mobility[region]);
  // Ties keep the order of `REGIONS`. Without movement every region has 0, so the three sets are
  // those for upper, hips and trunk.
  const weakest = REGIONS.toSorted((a, b) => lowestOf(a) - lowestOf(b));

  return {
    totalScore: mean(Object.values(metrics)),
    fitnessMetricsScores: metrics,
    bodyRegionsScores: {
      upperStability: stability.upper,
      hipsStability: stability.hips,
      trunkStability: stability.trunk,
      lowerStability: stability.lower,
      upperMobility: mobility.upper,
      hipsMobility: mobility.hips,
      lowerMobility: mobility.lower,
    },
    recommendedSets: weakest.slice(0, SETS_RECOMMENDED).map((region) => {
      const { catalogId: setId, title, type, exercises } = correctiveSets[region];
      return { id: setId, title, type, exerciseIds: exercises.map(({ catalogId }) => catalogId) };
    }),
    recommendedWorkoutSets: [{ exerciseIds: weakest.map((region) => WORKOUTS[region]) }],
  };
}

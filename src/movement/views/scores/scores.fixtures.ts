import type { SessionDataResult, SessionSummary } from '../../base/records';

interface Scores {
  total?: number | null;
  fitness?: Partial<SessionSummary['fitnessMetricsScores']>;
  regions?: Partial<SessionSummary['bodyRegionsScores']>;
}

/** Creates an assessment of that day. Every score that isn't given is 70. */
export const assessmentOn = (
  dayString: string,
  { total = 70, fitness, regions }: Scores = {},
): SessionDataResult => ({
  id: `of ${dayString}`,
  version: 1,
  startTime: `${dayString}T10:00:00.000Z`,
  dayString,
  sessionSummary: {
    totalScore: total,
    fitnessMetricsScores: { mobility: 70, stability: 70, posture: 70, ...fitness },
    bodyRegionsScores: {
      upperStability: 70,
      hipsStability: 70,
      trunkStability: 70,
      lowerStability: 70,
      upperMobility: 70,
      hipsMobility: 70,
      lowerMobility: 70,
      ...regions,
    },
    recommendedSets: [],
    recommendedWorkoutSets: [],
  },
});

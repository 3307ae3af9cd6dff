import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

import type { GoalMetric, GoalMetricsBeta3, GoalMetricUnit } from './goalMetrics';

// Sample measurements for testers whose account has none.

const mock = {
  bodyFat: 25.8,
  weight: 143,
  ffmi: 15.8,
  mmp: 17.3,
  mobility: 72,
  stability: 79,
  posture: 83,
};

const main = (metricValue: number, metricUnit: GoalMetricUnit): GoalMetric => ({
  metricId: 'DEBUG_ID',
  metricValue,
  metricUnit,
});
const figure = (metricValue: number, metricUnit: GoalMetricUnit = 'Percentage') => ({
  metricValue,
  metricUnit,
});
const body = { weightMetric: figure(mock.weight, 'Pounds'), ffmiMetric: figure(mock.ffmi, 'NONE') };

export const debugNoRealDataMockMetricsBeta3: Readonly<
  Record<OutcomeGoalTypeEnum, GoalMetricsBeta3>
> = {
  GAIN_MUSCLE: {
    goal: 'GAIN_MUSCLE',
    goalMetric: main(24, 'Percentage'),
    bodyFatMetric: figure(mock.bodyFat),
    ...body,
  },
  LOSE_FAT: {
    goal: 'LOSE_FAT',
    goalMetric: main(24, 'Percentage'),
    mmpMetric: figure(mock.mmp),
    ...body,
  },
  CARDIO_OVERALL: { goal: 'CARDIO_OVERALL', goalMetric: main(70, 'BeatsPerMinute') },
  MOVE_BETTER: {
    goal: 'MOVE_BETTER',
    goalMetric: main(78, 'NONE'),
    mobilityMetric: figure(mock.mobility),
    stabilityMetric: figure(mock.stability),
    postureMetric: figure(mock.posture),
  },
  NO_GOAL: {
    goal: 'NO_GOAL',
    goalMetric: { metricId: 'BAD_GOAL', metricValue: 0, metricUnit: 'NONE' },
  },
};

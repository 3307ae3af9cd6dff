/*
 * Holds fixed metric data for three cases, built by spreading one base sample and changing what
 * differs.
 */
import { range } from '#platform/utilities';
import type { MetricData } from '#programs/data';

const DAYS = 7;
/**
 * The offset repeats 0, 1, 2, so a value of 41 gives 41, 42, 43, 41 and so on.
 */
const valuesFrom = (firstDay: number, value: number) =>
  range(0, DAYS).map((index) => ({ day: firstDay + index, value: value + (index % 3) }));

/**
 * The figures must agree by hand: 45 - 36 gives the difference of 9, and with a baseline of 30, 42
 * - 30 gives 12.
 */
const during: MetricData = {
  key: 'ModerateSummary',
  unit: 'min',
  trialAggregateValue: 42,
  baselineValues: [],
  trialValues: valuesFrom(0, 41),
  trialAdheredDaysAggregateValue: 45,
  trialNotAdheredDaysAggregateValue: 36,
  deltaByAdherenceStatus: 9,
  minAdheredValue: 41,
  maxAdheredValue: 43,
  fullAdherence: false,
};

/** Samples of a program's metrics. */
export const METRIC_DATA_SAMPLES: readonly { caption: string; data: MetricData }[] = [
  {
    caption: 'With baseline data',
    data: {
      ...during,
      baselineAggregateValue: 30,
      delta: 12,
      baselineValues: valuesFrom(-DAYS, 29),
    },
  },
  { caption: 'No baseline, partial adherence', data: during },
  {
    caption: 'No baseline, full adherence',
    data: {
      ...during,
      trialNotAdheredDaysAggregateValue: undefined,
      deltaByAdherenceStatus: undefined,
      fullAdherence: true,
    },
  },
];

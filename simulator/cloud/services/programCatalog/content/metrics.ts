/** Metrics that the health data service can tell, and two that belong to other domains. */
export type MetricKey =
  | 'Steps'
  | 'ActivityCompositeScore'
  | 'ModerateSummary'
  | 'RestingHeartRate'
  | 'SleepDuration'
  | 'SleepScore'
  | 'WakeAfterSleepOnsetDuration'
  | 'BodyFat'
  | 'Tone';

interface Metric {
  title: string;
  description: string;
  statistic: 'Average' | 'Min' | 'Max' | 'Sum' | 'Count';
  /** The page that the metric's name leads to. */
  tag: { navigationDomain: 'Body' | 'Voice' | 'Sleep' | 'Activity'; metricPage?: string };
}

const METRICS: Readonly<Record<MetricKey, Metric>> = {
  Steps: {
    title: 'Steps',
    description: 'Each step of the day counts, also those at home.',
    statistic: 'Sum',
    tag: { navigationDomain: 'Activity', metricPage: 'steps' },
  },
  ActivityCompositeScore: {
    title: 'Activity points',
    description: 'All that you do in a day, in one figure.',
    statistic: 'Sum',
    tag: { navigationDomain: 'Activity', metricPage: 'activityCompositeScore' },
  },
  ModerateSummary: {
    title: 'Moderate activity',
    description: 'The time in which your heart beats faster, and you can still talk.',
    statistic: 'Sum',
    tag: { navigationDomain: 'Activity', metricPage: 'mediumActivity' },
  },
  RestingHeartRate: {
    title: 'Resting heart rate',
    description: 'It often falls as you get fitter.',
    statistic: 'Average',
    tag: { navigationDomain: 'Activity', metricPage: 'restingHeartRate' },
  },
  SleepDuration: {
    title: 'Time asleep',
    description: 'How long you sleep, without the times that you lie awake.',
    statistic: 'Average',
    tag: { navigationDomain: 'Sleep', metricPage: 'timeAsleep' },
  },
  SleepScore: {
    title: 'Sleep score',
    description: 'How good a night was, in one figure.',
    statistic: 'Average',
    tag: { navigationDomain: 'Sleep', metricPage: 'score' },
  },
  WakeAfterSleepOnsetDuration: {
    title: 'Time awake',
    description: 'How long you lie awake at night.',
    statistic: 'Average',
    tag: { navigationDomain: 'Sleep', metricPage: 'timeAwake' },
  },
  BodyFat: {
    title: 'Body fat',
    description: 'A scan before and one after the program show what has changed.',
    statistic: 'Average',
    tag: { navigationDomain: 'Body' },
  },
  Tone: {
    title: 'Tone of voice',
    description: 'How you sound to others.',
    statistic: 'Average',
    tag: { navigationDomain: 'Voice' },
  },
};

export const describeMetric = (key: MetricKey) => {
  const { title, description, statistic } = METRICS[key];
  return { key, title, description, statistic };
};

export const tagOf = (key: MetricKey) => {
  const { title, description, tag } = METRICS[key];
  return { name: title, ...tag, descriptionMarkdown: description };
};

/** The domain's name in logs and metrics, and for a reload. */
export const LISTENER_NAME = 'Sleep';

export const SLEEP_CARD_KEY = 'pct://sleep/sleepCard';
export const EDUCATION_CARD_KEY = 'pct://sleep/educationCard';

const tile = <Biometric extends string>(
  biometric: Biometric,
  name: string,
  priority: { normal: number; high: number },
  metric: string,
) => ({
  key: `pct://sleep/pinnedBiometric/${name}`,
  priority,
  // The same object at each load, so that no tile is drawn again for nothing.
  data: {
    type: 'pinned-biometric',
    biometric,
    metricName: `pinned-biometric-${metric}`,
  } as const,
});

/**
 * The tiles of sleep, in the order in which they are registered. "High" comes before the activity
 * domain's.
 */
export const PINNED_BIOMETRICS = [
  tile('SleepScore', 'sleepScore', { normal: 400, high: 10 }, 'sleep-score'),
  tile('SleepDuration', 'sleepDuration', { normal: 800, high: 20 }, 'sleep-duration'),
  tile(
    'WakeAfterSleepOnsetDuration',
    'wakeAfterSleepOnset',
    { normal: 900, high: 30 },
    'wake-after-sleep-onset',
  ),
  tile('SleepOnsetLatency', 'sleepOnsetLatency', { normal: 1000, high: 40 }, 'sleep-onset-latency'),
];

export type PinnedBiometricData = (typeof PINNED_BIOMETRICS)[number]['data'];
export type PinnedBiometric = PinnedBiometricData['biometric'];

export interface SleepCardData {
  type: 'sleep';
}

export const getSleepHomeFeedEducationCardIndexes = () => ['1', '2', '3', '4'] as const;

export interface EducationCardData {
  type: 'education';
  cardIndex: ReturnType<typeof getSleepHomeFeedEducationCardIndexes>[number];
}

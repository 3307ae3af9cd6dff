import { fromUint8Array } from 'js-base64';

import {
  ActivityIntensityV1,
  ActivityV1,
  FitnessData,
  SleepDomainStateV1,
  type IBandEvent,
  type IBiometricDataPoint,
} from '#native/band-messages';
import {
  caloriesOf,
  intensityOf,
  isAsleep,
  type Epoch,
  type IntensityLevel,
} from '#simulator/people';

import { halvesOf } from '../wireFormat';

const MINUTE_MS = 60_000;

const GAITS: Record<IntensityLevel, [ActivityV1, ActivityIntensityV1]> = {
  High: [ActivityV1.ACTIVITY_RUNNING, ActivityIntensityV1.ACTIVITY_INTENSITY_HIGH],
  Medium: [ActivityV1.ACTIVITY_WALKING, ActivityIntensityV1.ACTIVITY_INTENSITY_MEDIUM],
  Low: [ActivityV1.ACTIVITY_WALKING, ActivityIntensityV1.ACTIVITY_INTENSITY_LOW],
  None: [ActivityV1.ACTIVITY_IDLE, ActivityIntensityV1.ACTIVITY_INTENSITY_NONE],
  Sleep: [ActivityV1.ACTIVITY_IDLE, ActivityIntensityV1.ACTIVITY_INTENSITY_SLEEP],
};

const RESTLESSNESS = { awake: 2, light: 0.5, rem: 0.25, deep: 0.125 };

function pointsOfTheDay(epoch: Epoch): IBiometricDataPoint[] {
  const { start, end, steps, heartRate } = epoch;
  const [activity, activityIntensity] = GAITS[intensityOf(epoch)];

  return [
    ...(steps > 0 ? [{ stepCountV1: { absoluteStepCount: steps } }] : []),
    { heartRateV1: { beatsPerMinute: heartRate } },
    { caloriesV1: { epochCaloriesBurnedPast_30Seconds: caloriesOf(epoch) } },
    {
      activityIntensityDurationV1: { activityIntensityDurationMs: end - start, activityIntensity },
    },
    { activityDurationV1: { activityDurationMs: end - start, activity } },
  ];
}

function pointsInBed(epoch: Epoch): IBiometricDataPoint[] {
  const { start, end, stage, heartRate } = epoch;
  if (!stage) return [];

  const seconds = (end - start) / 1000;
  const mean = RESTLESSNESS[stage];
  const percentageAsleep = isAsleep(epoch) ? 100 : 0;
  return [
    { rrIntervalV1: { rrIntervalMilliseconds: Math.round(MINUTE_MS / heartRate) } },
    { sleepStateV1: { intendToSleep: true, percentageAsleep, shouldBeProcessedForSleep: true } },
    {
      movementSummaryV1: {
        movementSummaryMean: mean,
        movementSummaryStandardDeviation: mean / 2,
        movementSummaryAggregate: mean * 8,
        movementSummaryTotal: mean * seconds,
        movementWindowSizeInSeconds: seconds,
      },
    },
  ];
}

function sleepStateOf(epoch?: Epoch): SleepDomainStateV1 {
  if (isAsleep(epoch)) return SleepDomainStateV1.SLEEP_ASLEEP;
  return epoch?.stage ? SleepDomainStateV1.SLEEP_INTENT : SleepDomainStateV1.SLEEP_AWAKE;
}

function eventsOf(epoch: Epoch, before?: Epoch): IBandEvent[] {
  const points = [...pointsOfTheDay(epoch), ...pointsInBed(epoch)];
  const events = points.map((biometricDataPoint) => ({ biometricDataPoint }));

  const [previousState, newState] = [sleepStateOf(before), sleepStateOf(epoch)];
  if (newState === previousState) return events;
  return [...events, { sleepDomainTransitionEventV1: { previousState, newState } }];
}

/**
 * Encodes a batch in Base64. `before` is the epoch before its first, which shows if the sleep stage
 * has changed.
 */
export function encodeBatch(start: number, epochs: Epoch[], before?: Epoch): string {
  const { high, low } = halvesOf(start);
  const events = epochs.flatMap((epoch, index) =>
    eventsOf(epoch, epochs[index - 1] ?? before).map((event) => ({
      ...event,
      relativeMilliseconds: epoch.start - start,
    })),
  );
  const thesselSamples = epochs.filter(isAsleep).map((epoch) => ({
    relativeMilliseconds: epoch.start - start,
    thesselFactor: epoch.heartRate / 64,
  }));

  const batch = { startMillisecondsHi: high, startMillisecondsLo: low, events, thesselSamples };
  return fromUint8Array(FitnessData.encode(batch).finish());
}

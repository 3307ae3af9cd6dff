/*
 * Builds the Base64 payload of a live data event: one protobuf message with a sample for each
 * requested category, in the order of the request.
 */
import { fromUint8Array } from 'js-base64';

import type { LiveFitnessCategory } from '#native';
import { LiveSamples, type ILiveDataPoint } from '#native/band-messages';

import { halvesOf } from './wireFormat';

/** How old a value is when it is sent. */
const SAMPLE_AGE_MS = 120;

/**
 * Each category fills its own field of the data point. The type makes a new category fail to
 * compile until it has an entry here.
 */
const DATA_POINTS: Record<LiveFitnessCategory, (value: number) => ILiveDataPoint> = {
  heartRate: (beatsPerMinute) => ({ heartRateV1: { beatsPerMinute } }),
  steps: (absoluteStepCount) => ({ stepCountV1: { absoluteStepCount } }),
  calories: (calories) => ({ caloriesV1: { epochCaloriesBurnedPast_30Seconds: calories } }),
};

/** Encodes one sample for each category in Base64. */
export function encodeLiveSamples(
  sentAt: number,
  categories: LiveFitnessCategory[],
  values: Record<LiveFitnessCategory, number>,
): string {
  // Split once, so that the samples of one message share the same time.
  const { high, low } = halvesOf(sentAt);
  const samples = categories.map((category) => ({
    absoluteUptimeMillisecondsHi: high,
    absoluteUptimeMillisecondsLo: low,
    relativeUptimeMilliseconds: SAMPLE_AGE_MS,
    biometricDataPoint: DATA_POINTS[category](values[category]),
  }));
  // An empty list of categories gives a message without samples.
  return fromUint8Array(LiveSamples.encode({ samples }).finish());
}

// A live payload is this message:
//
//   BiometricDataPoints { repeated Sample samples = 1; }
//   Sample {
//     uint32 absolute_uptime_milliseconds_hi = 1;
//     uint32 absolute_uptime_milliseconds_lo = 2;
//     uint32 relative_uptime_milliseconds = 3;
//     BiometricDataPoint biometric_data_point = 4;
//   }
//   BiometricDataPoint {
//     HeartRateV1 heart_rate_v1 = 1;  // uint32 beats_per_minute = 1;
//     StepCountV1 step_count_v1 = 2;  // uint32 absolute_step_count = 1;
//     CaloriesV1 calories_v1 = 3;     // float epoch_calories_burned_past_30_seconds = 1;
//   }

import { fromUint8Array } from 'js-base64';

import type { LiveFitnessCategory } from '#native';

import { floatField, halvesOf, joinBytes, messageField, numberField } from './wireFormat';

/** How long before its sending a value was measured. */
const SAMPLE_AGE_MS = 120;

const DATA_POINTS: Record<LiveFitnessCategory, (value: number) => Uint8Array> = {
  heartRate: (bpm) => messageField(1, numberField(1, bpm)),
  steps: (count) => messageField(2, numberField(1, count)),
  calories: (calories) => messageField(3, floatField(1, calories)),
};

/** Base64 of one sample for each category. */
export function encodeLiveSamples(
  sentAt: number,
  categories: LiveFitnessCategory[],
  values: Record<LiveFitnessCategory, number>,
): string {
  const { high, low } = halvesOf(sentAt);
  const samples = categories.map((category) =>
    messageField(
      1,
      numberField(1, high),
      numberField(2, low),
      numberField(3, SAMPLE_AGE_MS),
      messageField(4, DATA_POINTS[category](values[category])),
    ),
  );
  return fromUint8Array(joinBytes(samples));
}

import { SayraBiometricData } from '#connectivity/live-fitness';
import type { ILiveSample } from '#native/band-messages';
import { describeError } from '#platform/utilities';

export const NO_PAYLOAD = 'none';

export function describeSample(sample: ILiveSample, sampleNumber: number): string {
  return `Sample [${sampleNumber}]:${JSON.stringify(sample, null, 3)}`;
}

/** Each sample as `print` has it. A payload that can't be read prints as the failure. */
export function printPayload(payload: string, print: (sample: ILiveSample) => string): string {
  if (!payload) return NO_PAYLOAD;

  try {
    const { samples } = SayraBiometricData.deserializeBiometricDataPoints(payload);
    return samples.map((sample) => print(sample)).join('\n');
  } catch (error) {
    return describeError(error);
  }
}

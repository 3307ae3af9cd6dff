import { SayraBiometricData } from '#connectivity/live-fitness';
import type { ILiveSample } from '#native/band-messages';
import { describeError } from '#platform/utilities';

export const NO_PAYLOAD = 'none';

export function describeSample(sample: ILiveSample, sampleNumber: number): string {
  return `Sample [${sampleNumber}]:${JSON.stringify(sample, null, 3)}`;
}

/**
 * Prints each sample of a payload with `print`. If the payload can't be read, it prints the error.
 */
export function printPayload(payload: string, print: (sample: ILiveSample) => string): string {
  if (!payload) return NO_PAYLOAD;

  try {
    const { samples } = SayraBiometricData.deserializeBiometricDataPoints(payload);
    return samples.map((sample) => print(sample)).join('\n');
  } catch (error) {
    return describeError(error);
  }
}

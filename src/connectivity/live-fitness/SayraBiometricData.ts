import { toUint8Array } from 'js-base64';

import { LiveSamples, type ILiveSample } from '#native/band-messages';

/** Reads the band's live payloads, which arrive as Base64. */
export const SayraBiometricData = {
  /** Reads a payload's samples. Throws if it's damaged. */
  deserializeBiometricDataPoints: (payload: string): { samples: ILiveSample[] } =>
    LiveSamples.decode(toUint8Array(payload)),
};

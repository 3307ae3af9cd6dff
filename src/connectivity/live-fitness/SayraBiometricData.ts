import { toUint8Array } from 'js-base64';

import { LiveSamples, type ILiveSample } from '#native/band-messages';

/** The band's live payloads, which arrive as Base64. */
export const SayraBiometricData = {
  /** Throws for a broken payload. */
  deserializeBiometricDataPoints: (payload: string): { samples: ILiveSample[] } =>
    LiveSamples.decode(toUint8Array(payload)),
};

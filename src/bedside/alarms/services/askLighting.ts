import { connectTo, getAccountHeaders } from '#bedside/requests';

import { WakeLightSettingsApiError } from './errors';

/** Sends a request to the lighting service. */
export const askLighting = connectTo({
  host: 'lighting',
  getHeaders: getAccountHeaders,
  nameRefusal: (refusal) =>
    new WakeLightSettingsApiError(refusal.message, refusal.getReason('responseErrorType')),
});

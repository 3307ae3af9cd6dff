import { DateTime } from 'luxon';

import { ONE_MINUTE_MS } from '#platform/utilities';

import { cloudLog } from '../log';

/**
 * The clock difference that needs a correction. Services allow five minutes, but their `Date`
 * header isn't exact, so this is slightly less.
 */
const SKEW_THRESHOLD_MS = 4 * ONE_MINUTE_MS;

const SKEW_ERROR_TYPES = new Set<string | null>([
  'BadRequestException',
  'InvalidSignatureException',
]);

let clockOffsetMs = 0;

/** How far the services' clock is ahead of the phone's, as far as it's known. */
export const getClockOffset = () => clockOffsetMs;

/**
 * Whether a refusal with these headers was caused by the signature's time. If so, all later
 * signatures use the service's time. The service's time is compared with the one in the signature,
 * so that a correction is undone once the phone's clock is right again.
 */
export function correctClockSkew(headers: Headers, signedWithOffset: number): boolean {
  if (!SKEW_ERROR_TYPES.has(headers.get('x-qelt-errortype'))) return false;

  const serverDate = DateTime.fromHTTP(headers.get('date') ?? '');
  if (!serverDate.isValid) return false;

  const serverTime = serverDate.toMillis();
  const deviceTime = Date.now();
  const offset = serverTime - deviceTime;
  if (Math.abs(offset - signedWithOffset) <= SKEW_THRESHOLD_MS) return false;

  cloudLog.warn(`Clock skew detected, offset: ${serverTime} - ${deviceTime} = ${offset}ms`);
  clockOffsetMs = offset;
  return true;
}

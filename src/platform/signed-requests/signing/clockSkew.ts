import { DateTime } from 'luxon';

import { ONE_MINUTE_MS } from '#platform/utilities';

import { cloudLog } from '../log';

/** A little under the five minutes that the services allow: their `Date` header is no stopwatch. */
const SKEW_THRESHOLD_MS = 4 * ONE_MINUTE_MS;

const SKEW_ERROR_TYPES = new Set<string | null>([
  'BadRequestException',
  'InvalidSignatureException',
]);

let clockOffsetMs = 0;

/** By how much the services' clock is ahead of the phone's, as far as we know. */
export const getClockOffset = () => clockOffsetMs;

/**
 * Whether a refusal with these headers was for the signature's time. If so, all later signatures
 * use the service's time. What counts is the distance from the offset that was signed with, so
 * that a correction is taken back once the phone's clock has been put right.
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

import { ONE_MINUTE_MS } from '#platform/utilities';

let lastMinute = { start: NaN, text: '' };

/**
 * Does the same as `toISOString`, but faster: a night has dozens of records in each minute, which
 * share all but the seconds.
 */
export function toIsoTime(milliseconds: number): string {
  const start = Math.floor(milliseconds / ONE_MINUTE_MS) * ONE_MINUTE_MS;
  if (start !== lastMinute.start) {
    lastMinute = { start, text: new Date(start).toISOString().slice(0, -'00.000Z'.length) };
  }
  const digits = String(Math.floor(milliseconds - start)).padStart(5, '0');
  return `${lastMinute.text}${digits.slice(0, 2)}.${digits.slice(2)}Z`;
}

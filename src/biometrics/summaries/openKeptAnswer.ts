import * as v from 'valibot';

import { Authentication, createPersonRecord, removePersonRecords } from '#platform/authentication';
import {
  printRelativeTime,
  relativeTimeContainsNow,
  translateToDateTime,
  type RelativeTime,
} from '#platform/relative-time';
import { findLastDeletion } from '#platform/uploads';
import { createLogger, describeError } from '#platform/utilities';

const log = createLogger('HealthSummaries');

/** For past days; weeks and months have as many. */
const PLACES = 8;

/**
 * What the service last told of a period, for a start without a network. Open it before asking: what is
 * told while the period runs has a place of its own, where nobody looks for the whole. Past ones share a
 * few places, so they can't pile up.
 */
export function openKeptAnswer<Answer>(
  name: string,
  period: RelativeTime,
  answer: v.GenericSchema<unknown, Answer>,
  isWanted: () => boolean,
) {
  const timeString = printRelativeTime(period);
  const isRunning = relativeTimeContainsNow(period);
  const place = isRunning ? '' : Number(timeString.slice(-2)) % PLACES;
  const record = createPersonRecord(
    `${name}${place}`,
    v.object({ timeString: v.string(), answer }),
  );

  async function recall(show: (answer: Answer) => Promise<void>): Promise<void> {
    const kept = await record.read();
    if (kept?.timeString === timeString && isWanted()) await show(kept.answer);
  }

  async function keep(value: Answer): Promise<void> {
    const personId = await Authentication.getCurrentPersonId();
    // The cloud takes a while to delete, and tells of it until then.
    const deletedUntil = personId ? await findLastDeletion(personId) : 0;
    if (!isWanted() || translateToDateTime(period).toMillis() < deletedUntil) return;
    await record.write({ timeString, answer: value });
    // An earlier release kept each period under its date, and lost sight of some.
    if (!isRunning) await removePersonRecords(`${name}-`);
  }

  const doWithout = (error: unknown) =>
    log.warn(`What was last told of ${timeString} is out of reach: ${describeError(error)}`);
  return {
    /** Neither rejects. */
    recall: (show: (answer: Answer) => Promise<void>) => recall(show).catch(doWithout),
    keep: (value: Answer) => keep(value).catch(doWithout),
  };
}

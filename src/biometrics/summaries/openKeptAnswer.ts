import { DateTime } from 'luxon';
import * as v from 'valibot';

import { Authentication, createPersonRecord, removePersonRecords } from '#platform/authentication';
import {
  printRelativeTime,
  relativeTimeContainsNow,
  RivuzeTimeGranularityToDurationUnit,
  translateToDateTime,
  type RelativeTime,
} from '#platform/relative-time';
import { findLastDeletion } from '#platform/uploads';
import { createLogger, describeError, ONE_HOUR_MS } from '#platform/utilities';

const log = createLogger('HealthSummaries');

/** For past days; weeks and months have as many. */
const PLACES = 8;

/** One after the other: so many that follow each other never share one. */
function findPlace(period: RelativeTime): number {
  const unit = RivuzeTimeGranularityToDurationUnit[period.granularity];
  const aMonday = DateTime.fromISO('2001-01-01');
  return Math.round(translateToDateTime(period).diff(aMonday, unit).as(unit)) % PLACES;
}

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
  const place = isRunning ? '' : findPlace(period);
  const record = createPersonRecord(
    `${name}${place}`,
    v.object({ timeString: v.string(), answer }),
  );

  async function recall(): Promise<Answer | undefined> {
    const kept = await record.read();
    return kept?.timeString === timeString && isWanted() ? kept.answer : undefined;
  }

  async function keep(value: Answer): Promise<void> {
    const personId = await Authentication.getCurrentPersonId();
    const deletedAt = personId ? await findLastDeletion(personId) : 0;
    // The cloud takes a while to delete, and tells of it until then.
    if (!isWanted() || Date.now() < deletedAt + ONE_HOUR_MS) return;
    await record.write({ timeString, answer: value });
    // An earlier release kept each period under its date, and lost sight of some.
    if (!isRunning) await removePersonRecords(`${name}-`);
  }

  return {
    recall,
    /** Never rejects. */
    keep: (value: Answer) =>
      keep(value).catch((error: unknown) =>
        log.warn(`What was told of ${timeString} can't be kept: ${describeError(error)}`),
      ),
  };
}

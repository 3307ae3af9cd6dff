// The nights that a sync or an edit may have changed, until they are worked out. They outlive the
// application: the next sync would only ask about those since this one.

import { DateTime } from 'luxon';
import * as v from 'valibot';

import { createPersonMemory, createPersonRecord } from '#platform/authentication';
import {
  createRelativeTimeDay,
  printRelativeTime,
  type RelativeTime,
} from '#platform/relative-time';
import { createLogger, describeError, range } from '#platform/utilities';

import { sleepSummaries } from '../../summary';

const log = createLogger('SleepNightsInProcess');

/** So many days a band keeps. */
const DAYS_KEPT = 7;

const Night = v.object({
  /** Such as "2024-03-05". */
  day: v.string(),
  /** By the person's own times, and not because the band has synced. */
  isEdited: v.boolean(),
});

export type NightInProcess = v.InferOutput<typeof Night>;

export interface UnfinishedNight extends NightInProcess {
  /** An earlier trace has left it: a page may have read it half worked out since. */
  isLeftOver?: boolean;
}

const stored = createPersonRecord('nightsInProcess', v.array(Night));
const unfinished = createPersonMemory<readonly UnfinishedNight[] | null>(() => null);

/** Each is a new object: whoever follows the old one can't finish it. */
function addNights(
  before: readonly UnfinishedNight[],
  added: readonly NightInProcess[],
): UnfinishedNight[] {
  const nights = new Map<string, UnfinishedNight>(
    before.map((night) => [night.day, { ...night, isLeftOver: true }]),
  );
  for (const night of added) {
    const known = nights.get(night.day);
    nights.set(night.day, { ...night, ...known, isEdited: night.isEdited || !!known?.isEdited });
  }
  return Array.from(nights.values());
}

/** Rejects with an `AnswerDroppedError` if the person changes meanwhile. */
async function noteNights(findNights: () => Promise<NightInProcess[]>): Promise<void> {
  let isStored = Promise.resolve();
  await unfinished.load(
    () => Promise.all([stored.read(), findNights()]),
    ([kept, added], known) => {
      const nights = addNights(known ?? kept ?? [], added);
      // In the same moment, or it could be written for the next person.
      isStored = stored.write(nights);
      return nights;
    },
  );
  await isStored;
}

async function findSyncedDays(): Promise<string[]> {
  const now = DateTime.now();
  const periods = await sleepSummaries.periodsSinceLastSync(now).catch((error: unknown) => {
    log.error(`The date of the last sync is out of reach: ${describeError(error)}`);
    return null;
  });
  const days =
    periods?.filter(({ granularity }) => granularity === 'D') ??
    range(0, DAYS_KEPT).map((days) => createRelativeTimeDay(now.minus({ days })));
  return days.map(printRelativeTime).toSorted().slice(-DAYS_KEPT);
}

/** For a sync, before it moves the date of the last one. */
export const noteSyncedNights = (): Promise<void> =>
  noteNights(async () => (await findSyncedDays()).map((day) => ({ day, isEdited: false })));

/**
 * For the editor: before the change is sent, as the application may be killed at any time, and again
 * before the manager is told, as a sync may have followed the night meanwhile.
 */
export const noteEditedNight = (day: RelativeTime): Promise<void> =>
  noteNights(async () => [{ day: printRelativeTime(day), isEdited: true }]);

export const getUnfinishedNights = (): readonly UnfinishedNight[] => unfinished.get() ?? [];

/** Those that have been noted anew meanwhile stay. */
export function finishNights(finished: readonly UnfinishedNight[]): void {
  const nights = getUnfinishedNights().filter((night) => !finished.includes(night));
  unfinished.set(nights);
  void stored.write(nights);
}

/** For a deletion. After a sign-out or a change of person there is nothing left to forget. */
export async function forgetNights(): Promise<void> {
  const hasNights = getUnfinishedNights().length > 0;
  unfinished.clear();
  if (hasNights) await stored.write([]);
}

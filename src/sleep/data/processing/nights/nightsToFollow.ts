// The nights that a sync or an edit may have changed.

import { DateTime } from 'luxon';
import * as v from 'valibot';

import { createPersonMemory, createPersonRecord } from '#platform/authentication';
import {
  createRelativeTimeDay,
  printRelativeTime,
  type RelativeTime,
} from '#platform/relative-time';
import { range, readableItemsOf } from '#platform/utilities';

/**
 * A band keeps its records for so many days, and another device may send a night as late. A night
 * that isn't worked out by then, or so long after its last correction, never will be.
 */
const DAYS_TO_FOLLOW = 7;

const EditedNight = v.object({
  /** The night's day, such as "2024-03-05". */
  day: v.string(),
  /** The day on which the person last corrected its times. */
  editedOn: v.string(),
});

type EditedNight = v.InferOutput<typeof EditedNight>;

export interface FollowedNight {
  day: string;
  /** The day of the last correction. Null for a night that may have come with a sync. */
  editedOn: string | null;
}

/** Corrected nights are kept through restarts, until the service has worked them out. */
const stored = createPersonRecord(
  'nightsInProcess',
  readableItemsOf('nights in process', EditedNight),
);
const edited = createPersonMemory<readonly EditedNight[] | null>(() => null);

const printDay = (time: DateTime) => printRelativeTime(createRelativeTimeDay(time));

function listRecentDays(): string[] {
  const now = DateTime.now();
  return range(0, DAYS_TO_FOLLOW).map((days) => printDay(now.minus({ days })));
}

const getEditedNights = (): readonly EditedNight[] => edited.get() ?? [];

/** Rejects with an `AnswerDroppedError` if the person changes meanwhile. */
const loadEditedNights = (keep: (nights: EditedNight[]) => readonly EditedNight[]) =>
  edited.load(stored.read, (kept, known) => {
    const recentDays = listRecentDays();
    return keep((known ?? kept ?? []).filter(({ editedOn }) => recentDays.includes(editedOn)));
  });

/** Read these for a sync, before its nights are listed. */
export const readEditedNights = () => loadEditedNights((nights) => nights);

/**
 * Notes a corrected night. The editor calls this before the change is sent, as the application may
 * be killed at any time, and again before the manager is told, as a sync may have followed the
 * night meanwhile.
 */
export async function noteEditedNight(relativeTime: RelativeTime): Promise<void> {
  // A new object each time, so that whoever follows the old one can't finish this one.
  const edit = { day: printRelativeTime(relativeTime), editedOn: printDay(DateTime.now()) };
  let isStored = Promise.resolve();
  await loadEditedNights((before) => {
    const nights = [...before.filter(({ day }) => day !== edit.day), edit];
    // Written at once: any later, it could be stored for the next person.
    isStored = stored.write(nights);
    return nights;
  });
  await isStored;
}

/** Lists the nights of the last days and those that the person has corrected, in their order. */
export function listNightsToFollow(): FollowedNight[] {
  const recent = listRecentDays().map((day) => ({ day, editedOn: null }));
  const nights = new Map<string, FollowedNight>(
    [...recent, ...getEditedNights()].map((night) => [night.day, night]),
  );
  return Array.from(nights.values()).toSorted((one, other) => one.day.localeCompare(other.day));
}

/** Stops following finished nights. Those that have been corrected again meanwhile stay. */
export function finishNights(finished: readonly FollowedNight[]): void {
  const before = getEditedNights();
  const nights = before.filter((night) => !finished.includes(night));
  if (nights.length === before.length) return;
  edited.set(nights);
  void stored.write(nights);
}

/** Part of a deletion. After a sign-out or a change of person there is nothing left to forget. */
export async function forgetNights(): Promise<void> {
  const hasNights = getEditedNights().length > 0;
  edited.clear();
  if (hasNights) await stored.write([]);
}

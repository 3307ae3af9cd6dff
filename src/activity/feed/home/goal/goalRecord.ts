/*
 * Keeps one record of the last celebrated goal in persistent storage, and decides from it whether
 * a goal's card is due. A caller reads the stored record, builds the next one from it with
 * `createNewActivityGoalRecord`, then passes both to `shouldShowActivityGoalCard`. Building a
 * record doesn't store it: until `setActivityGoalRecord` is called, the next comparison still sees
 * the old one.
 */
import type { DateTime } from 'luxon';
import * as v from 'valibot';

import {
  createRelativeTimeDay,
  createRelativeTimeWeek,
  isRelativeTimeEqual,
  printRelativeTime,
} from '#platform/relative-time';
import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

import { log } from '../metrics';
import { selectRandomGoalCardCelebratoryTextIndex } from './goalTexts';

const KEY = 'ACTIVITY_GOAL_STORAGE_KEY';

const Whole = v.pipe(v.number(), v.integer());
const StoredRecord = v.object({
  lastGoal: v.number(),
  date: v.object({ granularity: v.literal('D'), year: Whole, month: Whole, day: Whole }),
  yearWeek: v.object({ granularity: v.literal('W'), year: Whole, week: Whole }),
  randomTextIndex: v.object({ headlineIndex: Whole, bodyIndex: Whole }),
});

/** The goal that was last celebrated, with the day and the texts. */
export type ActivityGoalRecord = v.InferOutput<typeof StoredRecord>;

export async function getActivityGoalRecord(): Promise<ActivityGoalRecord | null> {
  const record = await readStoredJson(KEY, StoredRecord);
  log.info(
    record
      ? `Successfully received ActivityGoalRecord with date ${JSON.stringify(record.date)}`
      : 'No ActivityGoalRecord exists',
  );
  return record;
}

export async function setActivityGoalRecord(record: ActivityGoalRecord): Promise<void> {
  await RivuzePersistentStorage.setItem(KEY, JSON.stringify(record));
  log.info(`Successfully set ActivityGoalRecord with date ${JSON.stringify(record.date)}`);
}

export const forgetActivityGoalRecord = () => RivuzePersistentStorage.removeItem(KEY);

/** Creates a record for today. Its texts stay the same all day. */
export function createNewActivityGoalRecord(
  lastGoal: number,
  now: DateTime,
  stored: ActivityGoalRecord | null,
): ActivityGoalRecord {
  const date = createRelativeTimeDay(now);
  // A record from earlier today passes its texts on even if the goal has risen since, so a reload
  // doesn't change the words on a card.
  const randomTextIndex =
    stored && isRelativeTimeEqual(stored.date, date)
      ? stored.randomTextIndex
      : selectRandomGoalCardCelebratoryTextIndex(lastGoal);
  return { lastGoal, date, yearWeek: createRelativeTimeWeek(now), randomTextIndex };
}

/** Whether to celebrate a goal. Each goal of a week is celebrated on one day. */
export function shouldShowActivityGoalCard(
  stored: ActivityGoalRecord | null,
  next: ActivityGoalRecord,
): boolean {
  // With 150 stored on Tuesday, 150 on Wednesday of the same week gives no card, but 300 does, as
  // 150 >= 300 is false. On Tuesday itself the days are equal, so the card stays.
  const wasCelebratedEarlier =
    stored !== null &&
    isRelativeTimeEqual(stored.yearWeek, next.yearWeek) &&
    printRelativeTime(stored.date) < printRelativeTime(next.date) &&
    stored.lastGoal >= next.lastGoal;
  return !wasCelebratedEarlier;
}

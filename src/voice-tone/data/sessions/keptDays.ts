// What the service has last told of the past week, for a start without a network.

import { DateTime } from 'luxon';
import * as v from 'valibot';

import {
  createPersonMemory,
  createPersonRecord,
  removePersonRecords,
} from '#platform/authentication';
import type { DataOf } from '#platform/health-data';
import type { TimeWindow } from '#platform/relative-time';
import { createLogger, describeError, range } from '#platform/utilities';

import { serializeTimeWindow, type VbmDailySummary } from '../records';
import { deletedConversations } from './deletedConversations';
import { GetVbmDailySummary } from './documents';
import { parseGetVbmDailySummaryQueryResult } from './parsers';

const log = createLogger('VbmRecords');

type DayAnswer = DataOf<typeof GetVbmDailySummary>;

const NAMES = 'toneDay';
const DAYS = 7;
const Kept = v.object({ day: v.string(), answer: GetVbmDailySummary.answer });

/** By the day of the week, so that each takes the place of the one a week before. */
const recordOf = (weekday: number) => createPersonRecord(`${NAMES}${weekday}`, Kept);

/** Another one after each deletion of all. */
const era = createPersonMemory(() => ({}));

const namesAny = (answer: DayAnswer, ids: ReadonlySet<string>) => {
  const text = ids.size > 0 ? JSON.stringify(answer) : '';
  return [...ids].some((id) => text.includes(id));
};

/** Call it before asking: what was asked for before a deletion, or for somebody else, isn't kept. */
export function prepareToKeep({ startTime }: TimeWindow, day: string): (answer: DayAnswer) => void {
  const askedIn = era.get();
  const isRecent = startTime > DateTime.now().startOf('day').minus({ days: DAYS });
  return (answer) => {
    if (!isRecent || era.get() !== askedIn || namesAny(answer, deletedConversations.get())) return;
    void recordOf(startTime.weekday).write({ day, answer });
  };
}

export async function recallDay(day: TimeWindow): Promise<VbmDailySummary | null> {
  const kept = await recordOf(day.startTime.weekday).read();
  const isOfDay = kept?.day === serializeTimeWindow(day);
  return isOfDay ? parseGetVbmDailySummaryQueryResult(kept.answer) : null;
}

/** After its deletion. The day is kept again as soon as the service tells it without. It never rejects. */
export async function forgetDayOf(sessionId: string): Promise<void> {
  try {
    for (const weekday of range(1, DAYS + 1)) {
      const kept = await recordOf(weekday).read();
      if (kept && namesAny(kept.answer, new Set([sessionId]))) {
        await removePersonRecords(`${NAMES}${weekday}`);
      }
    }
  } catch (error) {
    log.error(`A day with a deleted conversation is still kept: ${describeError(error)}`);
  }
}

export async function forgetDays(): Promise<void> {
  era.clear();
  await removePersonRecords(NAMES);
}

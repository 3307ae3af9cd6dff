// The service's last answers for the past week, for a start without a network.

import { DateTime } from 'luxon';
import * as v from 'valibot';

import type { DataOf } from '#platform/health-data';
import { createLastAnswers } from '#platform/loading';
import type { TimeWindow } from '#platform/relative-time';
import { ONE_HOUR_MS, range } from '#platform/utilities';

import { getConversationsErasedAt } from '../band';
import { serializeTimeWindow, type VbmDailySummary } from '../records';
import { deletedConversations } from './deletedConversations';
import { GetVbmDailySummary } from './documents';
import { parseGetVbmDailySummaryQueryResult } from './parsers';

type DayAnswer = DataOf<typeof GetVbmDailySummary>;

const DAYS = 7;

const Kept = v.object({ day: v.string(), answer: GetVbmDailySummary.answer });

/** The stored days by weekday, so that each replaces the one a week before. */
const week = createLastAnswers('toneDay', Kept, { places: DAYS + 1, isHealthData: true });
const openWeekday = (weekday: number) => week.open('', weekday);

const namesAny = (answer: DayAnswer, ids: ReadonlySet<string>) => {
  const text = ids.size > 0 ? JSON.stringify(answer) : '';
  return [...ids].some((id) => text.includes(id));
};

/** Whether the service may still be deleting data. */
async function isErasureUnderWay(): Promise<boolean> {
  const erasedAt = Date.parse((await getConversationsErasedAt()) ?? '');
  return Date.now() < erasedAt + ONE_HOUR_MS;
}

/** Prepares to store a day's answer. Call it before the request. */
export function prepareToKeep(
  { startTime }: TimeWindow,
  day: string,
): (answer: DayAnswer) => Promise<void> {
  const kept = openWeekday(startTime.weekday);
  const isRecent = startTime > DateTime.now().startOf('day').minus({ days: DAYS });
  return async (answer) => {
    const isWanted = isRecent && !namesAny(answer, deletedConversations.get());
    if (isWanted && !(await isErasureUnderWay())) await kept.keep({ day, answer });
  };
}

export async function recallDay(day: TimeWindow): Promise<VbmDailySummary | null> {
  const kept = await openWeekday(day.startTime.weekday).recall();
  const isOfDay = kept?.day === serializeTimeWindow(day);
  return isOfDay ? parseGetVbmDailySummaryQueryResult(kept.answer) : null;
}

/**
 * Forgets the day of a deleted conversation. It is stored again with the service's next answer,
 * which lacks the conversation.
 */
export async function forgetDayOf(sessionId: string): Promise<void> {
  for (const day of range(1, DAYS + 1).map(openWeekday)) {
    const kept = await day.recall();
    if (kept && namesAny(kept.answer, new Set([sessionId]))) await day.drop();
  }
}

export const forgetDays = week.forget;

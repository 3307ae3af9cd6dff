// What the service has last told of the past week, for a start without a network.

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

/** By the day of the week, so that each takes the place of the one a week before. */
const week = createLastAnswers('toneDay', Kept, { places: DAYS + 1, isHealthData: true });
const openWeekday = (weekday: number) => week.open('', weekday);

const namesAny = (answer: DayAnswer, ids: ReadonlySet<string>) => {
  const text = ids.size > 0 ? JSON.stringify(answer) : '';
  return [...ids].some((id) => text.includes(id));
};

/** The service takes a while to lose what was deleted. */
async function isErasureUnderWay(): Promise<boolean> {
  const erasedAt = Date.parse((await getConversationsErasedAt()) ?? '');
  return Date.now() < erasedAt + ONE_HOUR_MS;
}

/** Call it before asking. */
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

/** After its deletion. The day is kept again as soon as the service tells it without. */
export async function forgetDayOf(sessionId: string): Promise<void> {
  for (const day of range(1, DAYS + 1).map(openWeekday)) {
    const kept = await day.recall();
    if (kept && namesAny(kept.answer, new Set([sessionId]))) await day.drop();
  }
}

export const forgetDays = week.forget;

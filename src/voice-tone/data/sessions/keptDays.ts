// What the service has last told of the past week, for a start without a network.

import { DateTime } from 'luxon';
import * as v from 'valibot';

import type { DataOf } from '#platform/health-data';
import { createLastAnswers } from '#platform/loading';
import type { TimeWindow } from '#platform/relative-time';
import { range } from '#platform/utilities';

import { serializeTimeWindow, type VbmDailySummary } from '../records';
import { deletedConversations } from './deletedConversations';
import { GetVbmDailySummary } from './documents';
import { parseGetVbmDailySummaryQueryResult } from './parsers';

type DayAnswer = DataOf<typeof GetVbmDailySummary>;

const DAYS = 7;
const Kept = v.object({ day: v.string(), answer: GetVbmDailySummary.answer });

/** Each day of the week by itself, as one with much talk leaves no room for others. */
const week = range(1, DAYS + 1).map((weekday) => createLastAnswers(`toneDay${weekday}`, Kept));
const openDay = ({ startTime }: TimeWindow) => week[startTime.weekday - 1]?.open();

const namesAny = (answer: DayAnswer, ids: ReadonlySet<string>) => {
  const text = ids.size > 0 ? JSON.stringify(answer) : '';
  return [...ids].some((id) => text.includes(id));
};

/** Call it before asking. */
export function prepareToKeep(timeWindow: TimeWindow, day: string): (answer: DayAnswer) => void {
  const kept = openDay(timeWindow);
  const isRecent = timeWindow.startTime > DateTime.now().startOf('day').minus({ days: DAYS });
  return (answer) => {
    if (isRecent && !namesAny(answer, deletedConversations.get())) void kept?.keep({ day, answer });
  };
}

export async function recallDay(day: TimeWindow): Promise<VbmDailySummary | null> {
  const kept = await openDay(day)?.recall();
  const isOfDay = kept?.day === serializeTimeWindow(day);
  return isOfDay ? parseGetVbmDailySummaryQueryResult(kept.answer) : null;
}

/** After its deletion. The day is kept again as soon as the service tells it without. It never rejects. */
export async function forgetDayOf(sessionId: string): Promise<void> {
  for (const day of week) {
    const kept = await day.open().recall();
    if (kept && namesAny(kept.answer, new Set([sessionId]))) await day.forget();
  }
}

export const forgetDays = () => Promise.all(week.map((day) => day.forget()));

import { DateTime } from 'luxon';
import * as v from 'valibot';
import { vi } from 'vitest';

import { createRelativeTime, type RelativeTime } from '#platform/relative-time';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';

import { ActivitySummaryDataSilo } from './summary/activitySummaries';
import type { ActivitySummarySchema } from './summary/ActivitySummarySchema';

export const MAYA = 'person-maya';
export const service = simulatedCloud.service('healthData');

export const day = (date: string) => createRelativeTime(DateTime.fromISO(date), 'D');
export const weekOf = (date: string) => createRelativeTime(DateTime.fromISO(date), 'W');
export const monthOf = (date: string) => createRelativeTime(DateTime.fromISO(date), 'M');

export const TODAY = day('2025-06-13');
export const THIS_WEEK = weekOf('2025-06-13');

/** Loads a period from the service, even if the silo has it. */
export function load<Period extends RelativeTime>(
  relativeTime: Period,
): Promise<Extract<ActivitySummarySchema, { type: Period['granularity'] }>>;
export async function load(relativeTime: RelativeTime): Promise<ActivitySummarySchema> {
  const state = await ActivitySummaryDataSilo.refresh({ relativeTime });
  if (state.type === 'Error') throw state.error;
  return state.data.data;
}

const SummaryRequest = v.object({ variables: v.object({ timeString: v.string() }) });

/** The periods that the service was asked for, in order. */
export function periodsAsked(): string[] {
  return service.requests().flatMap(({ body }) => {
    const parsed = v.safeParse(SummaryRequest, JSON.parse(body));
    return parsed.success ? parsed.output.variables.timeString : [];
  });
}

/** Adds half an hour of rowing by hand. It earns 30 points. */
export function addWorkout(start: string, fields: object = {}) {
  const startTime = DateTime.fromISO(start).toUTC();
  return simulatedHealthData.putSession(MAYA, {
    id: start,
    startTime: String(startTime.toISO()),
    endTime: String(startTime.plus({ minutes: 30 }).toISO()),
    sessionSubtype: 'Rowing',
    creationType: 'Manual',
    localTimeOffset: 2,
    dataSource: { type: 'Rivuze', identifier: '' },
    ...fields,
  });
}

/** Runs the work with the clock ahead by more than all retries and time limits take. */
export async function patiently<Result>(work: () => Promise<Result>): Promise<Result> {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const result = work();
  for (let second = 0; second < 35; second++) await vi.advanceTimersByTimeAsync(1000);
  return result;
}

import { DateTime } from 'luxon';
import * as v from 'valibot';

import { braskMetrics } from '#movement/for-workouts';
import { apiToImplementation, ResponseNotOkError } from '#platform/signed-requests';
import { describeError, MINUTES_IN_HOUR, readableItemsOf } from '#platform/utilities';

import { braskOperation, braskServices } from '../../base/configuration';
import { SessionStatus } from '../../base/enums';
import { log } from '../../base/log';
import type { CorrectiveSession, SessionDataResult } from '../../base/records';
import { Assessment, Corrective } from '../../base/schemas';
import type { HistoryPlace, SessionsPage } from './readSessions';

const CALLER = 'movement';
const PAGE_SIZE = 25;
const NOT_FOUND = 404;

/** Reads a year of one kind of session, page by page, the newest first. */
function createPageReader<Session>(path: string, schema: v.GenericSchema<unknown, Session>) {
  const getPage = apiToImplementation(
    {
      ...braskOperation,
      name: 'getSessionsPageV2',
      method: 'GET',
      path,
      onArgs: ({ year, token }: HistoryPlace, limit: number) => ({
        path: `?period=Year&timeString=${year}&limit=${limit}`,
        ...(token && { headers: { paginationtoken: token } }),
      }),
      answer: v.object({
        sessions: v.pipe(
          v.array(v.unknown()),
          // If no session on a page can be read, other pages may still have some.
          v.fallback(readableItemsOf('movement sessions', schema), []),
        ),
        paginationToken: v.nullish(v.object({ nextToken: v.nullish(v.string()) })),
      }),
      onSuccess: ({ sessions, paginationToken }): SessionsPage<Session> => ({
        sessions,
        nextToken: paginationToken?.nextToken ?? undefined,
      }),
    },
    ...braskServices,
  );
  return (place: HistoryPlace, limit = PAGE_SIZE) => getPage(CALLER, place, limit);
}

export const getAssessmentsPage = createPageReader(
  '/session-data/v2/person/evaluations',
  Assessment,
);
export const getCorrectivesPage = createPageReader(
  '/session-data/v2/person/correctives',
  Corrective,
);

interface SessionsRange {
  /** The newest end of the time range. */
  toDatetime: DateTime;
  fromDatetime?: DateTime;
  /** The size of a page. The last page may bring some more. */
  limit?: number;
}

const sendRangeRequest = apiToImplementation(
  {
    ...braskOperation,
    name: 'getSessionsPage',
    method: 'GET',
    path: '/session-data/v1/person/sessions',
    onArgs: (to: string, from: string | undefined, limit: number) => ({
      path: `?${new URLSearchParams({
        to,
        limit: String(limit),
        ...(from && { from }),
        type: 'EVALUATION',
      })}`,
    }),
    answer: v.object({
      sessions: readableItemsOf('assessments', Assessment),
      pageInfo: v.object({ hasNextPage: v.boolean(), endCursor: v.string() }),
    }),
  },
  ...braskServices,
);

/** Gives the assessments between two times, the newest first. */
export async function getSessionResults({
  toDatetime,
  fromDatetime,
  limit = PAGE_SIZE,
}: SessionsRange): Promise<SessionDataResult[]> {
  const toText = (time: DateTime) => time.toUTC().toISO() ?? '';
  const from = fromDatetime && toText(fromDatetime);
  const results: SessionDataResult[] = [];
  let to = toText(toDatetime);
  let hasMore = true;
  for (let missing = limit; hasMore && missing > 0;) {
    const page = await sendRangeRequest(CALLER, to, from, limit);
    results.push(...page.sessions);
    missing -= page.sessions.length;
    ({ hasNextPage: hasMore, endCursor: to } = page.pageInfo);
  }
  return results;
}

/** Whether the service doesn't know the session: it never existed, or was deleted. */
export const isUnknownSession = (error: unknown) =>
  error instanceof ResponseNotOkError && error.status === NOT_FOUND;

const sendStatusRequest = apiToImplementation(
  {
    ...braskOperation,
    name: 'pollGetSessionStatus',
    method: 'GET',
    path: '/session-orchestrator/v1/sessions/',
    onArgs: (sessionId: string) => ({ path: encodeURIComponent(sessionId) }),
    answer: v.object({ sessionStatus: v.enum(SessionStatus) }),
  },
  ...braskServices,
);

/** Asks how far the service is with a session's films. */
export const pollGetSessionStatus = async (sessionId: string): Promise<SessionStatus> =>
  (await sendStatusRequest(CALLER, sessionId)).sessionStatus;

const sendResultRequest = apiToImplementation(
  {
    ...braskOperation,
    name: 'pollLatestSession',
    method: 'GET',
    path: '/session-data/v1/person/sessions/',
    onArgs: (sessionId: string) => ({ path: encodeURIComponent(sessionId) }),
    answer: v.object({ session: Assessment }),
  },
  ...braskServices,
);

export const getSingleSessionResults = async (sessionId: string): Promise<SessionDataResult> =>
  (await sendResultRequest(CALLER, sessionId)).session;

/** Gives a session's result. Null if the service has none. */
export async function pollLatestSession(sessionId: string): Promise<SessionDataResult | null> {
  try {
    return await getSingleSessionResults(sessionId);
  } catch (error) {
    if (isUnknownSession(error)) return null;
    throw error;
  }
}

type SessionVersion = Pick<SessionDataResult, 'id' | 'version'>;

const sendDeletion = apiToImplementation(
  {
    ...braskOperation,
    name: 'deleteSession',
    method: 'DELETE',
    path: '/session-data/v1/person/sessions/',
    onArgs: ({ id, version }: SessionVersion) => ({
      path: encodeURIComponent(id),
      body: JSON.stringify({ session: { version } }),
    }),
    answer: v.nullish(v.object({ session: v.unknown() })),
  },
  ...braskServices,
);

/** Deletes a session. Tells whether the service has confirmed it. */
export async function deleteStoredSession({ id, version }: SessionVersion): Promise<boolean> {
  try {
    return Boolean((await sendDeletion(CALLER, { id, version }))?.session);
  } catch (error) {
    const reason = describeError(error);
    log.error(
      `Failed to deleteSession for sessionId=${id} sessionVersion=${JSON.stringify(version)}: ${reason}`,
    );
    if (!isUnknownSession(error)) throw error;
    log.info('Deleted Session not found returning the sessionId');
    return true;
  }
}

const sendManualSession = apiToImplementation(
  {
    ...braskOperation,
    name: 'createManualAdherenceSession',
    method: 'POST',
    path: '/session-data/v1/person/correctives',
    onArgs: (day: string, personId: string | undefined) => ({
      personId,
      body: JSON.stringify({
        session: {
          dataSource: { type: 'Rivuze', identifier: 'test-datasource-id' },
          dayString: day,
          startTime: `${day}T12:00:00Z`,
          endTime: `${day}T12:00:01Z`,
          localTimeOffset: DateTime.local().offset / MINUTES_IN_HOUR,
          sessionSummary: { exercises: [] },
        },
      }),
    }),
    answer: v.object({ session: Corrective }),
  },
  ...braskServices,
);

/**
 * Marks a day with a one-second session at noon, as if correctives had been played. The service
 * keeps one for each day.
 */
export const createManualAdherenceSession = async (
  day: string,
  personId?: string,
): Promise<CorrectiveSession> => (await sendManualSession(CALLER, day, personId)).session;

const sendWeeklySetRequest = apiToImplementation(
  {
    ...braskOperation,
    name: 'getWeeklyRecommendations',
    method: 'GET',
    path: '/recommendations/v1/person/weekly-corrective-set',
    onArgs: () => ({}),
    answer: v.object({ id: v.string() }),
  },
  ...braskServices,
);

/** Gives the id of this week's corrective set. */
export const getNextRecommendedSetId = braskMetrics.decorateAsync('getNextRecommendedSetId')(
  async (): Promise<string> => (await sendWeeklySetRequest(CALLER)).id,
);

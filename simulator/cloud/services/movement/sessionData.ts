/*
 * Serves a person's stored results: paged by period, listed by range, read, deleted or added by
 * hand. Results come through `resultsOf`, which first carries out deletions and writes the results
 * that are due, so a session that ended a moment ago can turn up here without another call. Both
 * lists rely on its order, the newest first, when they cut off a page and continue from its last
 * start time.
 */
import { DateTime } from 'luxon';
import * as v from 'valibot';

import { json, Refusal } from '../../serving/answers';
import { newId } from '../../serving/newId';
import { readBody } from '../../serving/readBody';
import type { Route, Service } from '../../serving/Service';
import { ofPerson } from './access';
import { createResult, putResult, removeResult, typeOf, type SessionType } from './results';
import { resultsOf } from './sessions';

/** How a period is written: "2025", "2025-06" or "2025-W24". */
const PERIODS = { Year: 'yyyy', Month: 'yyyy-MM', Week: "kkkk-'W'WW" };

/**
 * Query values arrive as text. Digits alone pass, so "2.5" and "-5" are refused, and the minimum
 * refuses "0".
 */
const Limit = v.pipe(v.string(), v.digits(), v.toNumber(), v.minValue(1), v.maxValue(100));
const Time = v.pipe(v.string(), v.isoTimestamp());
const Day = v.pipe(v.string(), v.isoDate());

const PeriodQuery = v.object({
  period: v.picklist(['Year', 'Month', 'Week']),
  timeString: v.string(),
  limit: Limit,
});

const RangeQuery = v.object({
  to: Time,
  from: v.optional(Time),
  limit: Limit,
  type: v.picklist(['EVALUATION', 'CORRECTIVE']),
});

const ManualSession = v.object({
  session: v.object({
    dataSource: v.object({ type: v.string(), identifier: v.string() }),
    dayString: Day,
    startTime: Time,
    endTime: Time,
    localTimeOffset: v.number(),
    sessionSummary: v.object({ exercises: v.pipe(v.array(v.unknown()), v.length(0)) }),
  }),
});

const Deletion = v.object({ session: v.object({ version: v.string() }) });

function readQuery<Query>({ url }: Request, schema: v.GenericSchema<unknown, Query>): Query {
  const query = v.safeParse(schema, Object.fromEntries(new URL(url).searchParams));
  if (!query.success) throw new Refusal(400, v.summarize(query.issues));
  return query.output;
}

function resultsOfType(personId: string, type: SessionType) {
  return resultsOf(personId).filter((result) => result.type === typeOf(type));
}

/**
 * A missing id matches no result and ends in the same 404 as an unknown one.
 */
function requireResult(personId: string, id: string | undefined) {
  const result = resultsOf(personId).find((one) => one.id === id);
  if (!result) throw new Refusal(404, 'There is no such session.');
  return result;
}

/** Pages through one period, the newest first. A token tells how far the page before it went. */
function answerPeriod(type: SessionType): Route {
  return ofPerson((request, { personId }) => {
    const { period, timeString, limit } = readQuery(request, PeriodQuery);
    // For example "EVALUATION 2025-06 before ", which the token continues with the start time of
    // the last session sent. A token of another type or time doesn't begin with it.
    const mark = `${type} ${timeString} before `;
    const token = request.headers.get('paginationToken');
    if (token && !token.startsWith(mark)) {
      throw new Refusal(400, 'The pagination token is of another period.');
    }
    const end = token?.slice(mark.length);
    // Start times can be compared as text because `createResult` writes them all in UTC and in one
    // form. The comparison is strict, so the last session of the page before isn't sent again.
    const left = resultsOfType(personId, type).filter(
      ({ dayString, startTime }) =>
        DateTime.fromISO(dayString).toFormat(PERIODS[period]) === timeString &&
        (!end || startTime < end),
    );
    // With 25 results and a limit of 10, the three pages find 25, 15 and 5 left. The third gets no
    // token, because 5 isn't more than 10.
    const sessions = left.slice(0, limit);
    const nextToken = `${mark}${sessions.at(-1)?.startTime}`;
    return json({
      sessions,
      paginationToken: left.length > limit ? { nextToken } : undefined,
    });
  });
}

/** The results of sessions, and the days that were marked by hand. */
export const sessionDataRoutes = {
  'GET /session-data/v2/person/evaluations': answerPeriod('EVALUATION'),
  'GET /session-data/v2/person/correctives': answerPeriod('CORRECTIVE'),

  'GET /session-data/v1/person/sessions': ofPerson((request, { personId }) => {
    const { to, from, limit, type } = readQuery(request, RangeQuery);
    // `from` is included and `to` is not, so a caller can send `endCursor` as the next `to`
    // without getting its last session twice.
    const isInRange = ({ startTime }: { startTime: string }) =>
      Date.parse(startTime) < Date.parse(to) &&
      (!from || Date.parse(startTime) >= Date.parse(from));
    const found = resultsOfType(personId, type).filter(isInRange);
    const sessions = found.slice(0, limit);
    return json({
      sessions,
      pageInfo: { hasNextPage: found.length > limit, endCursor: sessions.at(-1)?.startTime ?? to },
    });
  }),

  'GET /session-data/v1/person/sessions/:id': ofPerson((_, { personId }, { id }) =>
    json({ session: requireResult(personId, id) }),
  ),

  'DELETE /session-data/v1/person/sessions/:id': ofPerson(async (request, { personId }, { id }) => {
    const { version } = (await readBody(request, Deletion)).session;
    const session = requireResult(personId, id);
    if (session.version !== version) throw new Refusal(409, 'The session has changed since.');
    // A recorded session stays marked as written, so its result isn't computed again, and
    // `statusOf` then calls it deleted.
    removeResult(personId, session.id);
    return json({ session });
  }),

  // A day is marked once, even if the answer was lost and the request is sent again.
  'POST /session-data/v1/person/correctives': ofPerson(async (request, { personId }) => {
    const { session } = await readBody(request, ManualSession);
    // Nothing is awaited between this search and `putResult`, so a repeated request can't slip in
    // between them. Automatic results of the same day don't count as marked.
    const marked = resultsOf(personId).find(
      ({ creationType, dayString }) => creationType === 'Manual' && dayString === session.dayString,
    );
    const { dataSource, sessionSummary, dayString } = session;
    const created = createResult({
      id: `manual-${newId()}`,
      type: 'CORRECTIVE',
      creationType: 'Manual',
      dataSource,
      sessionSummary,
      start: DateTime.fromISO(session.startTime),
      end: DateTime.fromISO(session.endTime),
    });
    // `createResult` takes the day from the parsed start, which can differ from the day sent. The
    // sent day replaces it, since the search above compares that one. If the day was already
    // marked, `created` is dropped and the earlier result is the answer.
    return json({ session: marked ?? putResult(personId, { ...created, dayString }) });
  }),
} satisfies Service['routes'];

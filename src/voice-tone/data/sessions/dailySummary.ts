import { createPersonCheck, PersonChangedError } from '#platform/authentication';
import { isGivenUp } from '#platform/health-data';
import type { TimeWindow } from '#platform/relative-time';
import { createLogger, describeError, isKnownToBeOffline, retry } from '#platform/utilities';

import { vbmCounterMetricsRecorder } from '../../features';
import {
  NetworkNotReachableError,
  serializeTimeWindow,
  SessionMode,
  type VbmDailySummary,
  type VbmSession,
} from '../records';
import { recallDeletions } from './deletedConversations';
import { foldIntoDay } from './foldIntoDay';
import { prepareToKeep, recallDay } from './keptDays';
import { getTelvoVbmDailySummary } from './operations';
import { parseGetVbmDailySummaryQueryResult } from './parsers';
import { startTimers } from './startTimers';
import { getSegmentsBySessionIdAndTime, getSessionsOfDay } from './toneSessionStore';

const log = createLogger('NetworkClients');

const RETRIES = { retries: 2, minTimeout: 1000, maxTimeout: 2700, randomize: true };

async function askService(day: TimeWindow): Promise<VbmDailySummary> {
  const timeString = serializeTimeWindow(day);
  const keep = prepareToKeep(day, timeString);
  const timers = startTimers('TelvoVbmDailySummaryQueryAndParse');
  try {
    const { data } = await getTelvoVbmDailySummary({ timeString });
    if (!data) {
      vbmCounterMetricsRecorder.recordCounter('TelvoVbmDailySummaryNoDataReceived', 'count');
      log.error('getTelvoVbmDailySummary returned empty payload');
      throw new Error('getTelvoVbmDailySummary returned empty payload');
    }
    const summary = parseGetVbmDailySummaryQueryResult(data);
    timers.record();
    void keep(data);
    return summary;
  } finally {
    timers.drop();
  }
}

/** Asks the phone for the day. If it fails, the service's conversations still have to show. */
const askPhone = (day: TimeWindow) =>
  getSessionsOfDay(day).catch((error: unknown) => {
    log.error(`The phone doesn't tell its conversations: ${describeError(error)}`);
    return [];
  });

const addSegments = (sessions: readonly VbmSession[]) =>
  Promise.all(
    sessions.map(async (session) => ({
      ...session,
      segments: await getSegmentsBySessionIdAndTime(session.id),
    })),
  );

function toShow({ sessions, dailyAggregation }: VbmDailySummary): VbmDailySummary {
  const shown = sessions
    .filter(({ segmentCount, mode }) => segmentCount > 0 || mode === SessionMode.Manual)
    .toSorted((a, b) => a.startTime.toMillis() - b.startTime.toMillis());
  log.info(`After filtering found ${shown.length} sessions to be displayed`);
  return { sessions: shown, dailyAggregation };
}

async function join(
  { sessions, dailyAggregation }: VbmDailySummary,
  onPhone: readonly VbmSession[],
): Promise<VbmDailySummary> {
  const known = new Set(sessions.map(({ id }) => id));
  const added = await addSegments(onPhone.filter(({ id }) => !known.has(id)));
  return toShow({
    sessions: [...sessions, ...added],
    dailyAggregation: foldIntoDay(dailyAggregation, added),
  });
}

async function askForDay(day: TimeWindow): Promise<VbmDailySummary> {
  if (await isKnownToBeOffline()) throw new NetworkNotReachableError('The network is unreachable.');

  // The phone is asked first, so that a conversation that is uploaded meanwhile is in at least one
  // of both answers.
  const [onPhone] = await Promise.all([askPhone(day), recallDeletions()]);
  const summary = await retry(() => askService(day), {
    ...RETRIES,
    shouldRetry: (error) => !(error instanceof PersonChangedError || isGivenUp(error)),
  });
  // Uploaded conversations that the service no longer has were deleted on another phone.
  return join(
    summary,
    onPhone.filter(({ mlisUploadState }) => mlisUploadState !== 'Uploaded'),
  );
}

/**
 * The service's data for the window's day, with conversations that only the phone has so far.
 * Rejects with a `NetworkNotReachableError` without a network, and when the person changes, because
 * half of the answer would be somebody else's.
 */
export function getVbmDailySummary(day: TimeWindow): Promise<VbmDailySummary> {
  return askForDay(day)
    .catch(async (error: unknown) => {
      if (error instanceof NetworkNotReachableError || !(await isKnownToBeOffline())) throw error;
      throw new NetworkNotReachableError('The network went away.');
    })
    .finally(createPersonCheck());
}

/**
 * The phone's data for the day: its own conversations and the service's last answer, even from
 * before this start. Null without either.
 */
export async function getDailySummaryOfPhone(
  day: TimeWindow,
  toldInThisRun: VbmDailySummary | null,
): Promise<VbmDailySummary | null> {
  const ensureSamePerson = createPersonCheck();
  await recallDeletions();
  const lastSaid = toldInThisRun ?? (await recallDay(day));
  const { sessions, dailyAggregation } = lastSaid ?? { sessions: [], dailyAggregation: {} };
  // Conversations that were under analysis may have finished since, so they are added to the
  // figures.
  const finished = sessions.filter(({ status }) => status === 'Normal');
  const summary = await join({ sessions: finished, dailyAggregation }, await askPhone(day));
  ensureSamePerson();
  return lastSaid || summary.sessions.length > 0 ? summary : null;
}

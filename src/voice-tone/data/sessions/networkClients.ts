import * as v from 'valibot';

import { meshLineClient, type HealthDataClient } from '#platform/health-data';
import { createLogger, describeError, isKnownToBeOffline } from '#platform/utilities';

import { vbmCounterMetricsRecorder, vbmLatencyMetricsRecorder } from '../../features';
import { DataTransforms, type VbmSession, type VbmSessionHistory } from '../records';
import { getHasTelvoSessionHistory, getTelvoSession } from './operations';
import { parseVbmSessionResult } from './parsers';
import { countTimeout } from './timeouts';
import { getSegmentsBySessionIdAndTime, getSession } from './toneSessionStore';

const log = createLogger('NetworkClients');

const HISTORY_TIMER = 'TelvoHasVbmSessionHistoryQueryAndParse';
const HISTORY_TIMEOUT = 'TelvoHasVbmSessionHistoryTimeout';
const SESSION_TIMEOUT = 'TelvoVbmSessionQueryTimeout';

const countNoTimeout = (metric: string) =>
  vbmCounterMetricsRecorder.recordCounter(metric, 'ErrorRate', 0);

async function askForHistory(): Promise<VbmSessionHistory> {
  vbmLatencyMetricsRecorder.clearLatencyStartEvent(HISTORY_TIMER);
  vbmLatencyMetricsRecorder.startLatencyTimer(HISTORY_TIMER);
  const { data } = await getHasTelvoSessionHistory();
  if (!data) {
    log.error('getHasTelvoSessionHistory returned empty payload');
    throw new Error('getHasTelvoSessionHistory returned empty payload');
  }
  vbmLatencyMetricsRecorder.stopTimerAndRecordLatency(HISTORY_TIMER);
  return data.vbmSessionHistory;
}

/** Asks whether the person has conversations. It never rejects. */
export async function getVbmSessionHistory(): Promise<VbmSessionHistory> {
  log.info('Retrieving hasVbmSessionHistory from TELVO');
  const unknown = { hasVbmSessions: null, latestVbmSessionStartDateTime: null };
  if (await isKnownToBeOffline()) {
    log.warn('Network not reachable');
    return unknown;
  }
  const history = await askForHistory().catch((error: unknown) => {
    log.warn(`getHasTelvoSessionHistory failed. ${describeError(error)}`);
    countTimeout(HISTORY_TIMEOUT, error);
    return unknown;
  });
  countNoTimeout(HISTORY_TIMEOUT);
  return history;
}

/** The version of the service's record. Undefined if there is none. Rejects without an answer. */
export async function getTelvoVersion(
  sessionId: string,
  client: HealthDataClient,
): Promise<string | undefined> {
  const { data, errors } = await getTelvoSession(sessionId, client);
  if (!data || errors.length > 0) throw new Error(errors[0]?.message ?? 'No answer.');
  return v.parse(v.nullish(v.object({ version: v.string() })), data.session)?.version;
}

async function findOnPhone(sessionId: string): Promise<VbmSession | null> {
  try {
    const [session, segments] = await Promise.all([
      getSession(sessionId),
      getSegmentsBySessionIdAndTime(sessionId),
    ]);
    return { ...session, segments };
  } catch {
    log.warn(`Could not find session ${sessionId} in local db.`);
    return null;
  }
}

/** Asks the service for a conversation. Null if it has none, or can't be reached. */
async function findInService(sessionId: string): Promise<VbmSession | null> {
  if (await isKnownToBeOffline()) {
    log.warn(`No network access - cannot retrieve session ${sessionId} from TELVO.`);
    return null;
  }
  const [order, { data }] = await Promise.all([
    DataTransforms.getDescriptorOrder(),
    getTelvoSession(sessionId, meshLineClient),
  ]);
  const session = data?.session ? parseVbmSessionResult(data.session, order) : undefined;
  if (!session) log.warn(`Could not find session ${sessionId} in TELVO.`);
  return session ?? null;
}

/** A conversation with its segments. Rejects when neither phone nor service has it. */
export async function getSessionDetails(sessionId: string): Promise<VbmSession> {
  const [onPhone, inService] = await Promise.all([
    findOnPhone(sessionId),
    findInService(sessionId).catch((error: unknown) => {
      log.error(
        `Session retrieval for session ${sessionId} from TELVO failed. ${describeError(error)}`,
      );
      countTimeout(SESSION_TIMEOUT, error);
      return null;
    }),
  ]);
  countNoTimeout(SESSION_TIMEOUT);

  const session = onPhone ?? inService;
  if (!session) {
    log.error(`Session ${sessionId} could not be retrieved from local store and TELVO.`);
    throw new Error(`Cannot find session ${sessionId}.`);
  }
  return {
    ...session,
    telvoVersion: inService?.telvoVersion,
    isEmpty: session.segmentCount === 0,
  };
}

import { DateTime } from 'luxon';
import { v4 as uuid } from 'uuid';
import * as v from 'valibot';

import { braskMetrics, type ExerciseGroup } from '#movement/for-workouts';
import { apiToImplementation, ResponseNotOkError } from '#platform/signed-requests';
import {
  BuildInfo,
  getApplicationVersion,
  HttpStatusCode,
  ifReadable,
  isRefusalForGood,
  isStoreBuild,
  MINUTES_IN_HOUR,
  readableItemsOf,
  retry,
} from '#platform/utilities';

import { braskOperation, braskServices } from '../../base/configuration';
import { ExerciseAlgoStatus, SessionStatus, type SessionType } from '../../base/enums';
import { SessionManagerException } from '../../base/errors';
import { log } from '../../base/log';
import { withoutAnswer } from '../withoutAnswer';

const CALLER = 'movement';
const TRACE_ID_HEADER_NAME = 'x-qelt-trace-id';
/** The service's status for a session that is over already. */
const TERMINATE_STATE_CONFLICT = 409;

export const isTerminalStateConflict = (error: unknown) =>
  error instanceof SessionManagerException && error.statusCode === TERMINATE_STATE_CONFLICT;

const isFinal = (status: number) =>
  isRefusalForGood(status) ||
  status === TERMINATE_STATE_CONFLICT ||
  status === HttpStatusCode.NOT_FOUND;

/** Whether another try is useless: the request is wrong, or the session is over or was deleted. */
export const isRefusal = (error: unknown) =>
  error instanceof SessionManagerException &&
  error.statusCode !== undefined &&
  isFinal(error.statusCode);

/**
 * Whether the service may accept the request later. Requests without an answer have been repeated
 * already.
 */
const isPassingRefusal = (error: unknown) =>
  error instanceof SessionManagerException &&
  error.statusCode !== undefined &&
  !isFinal(error.statusCode);

/** What every request of a session needs. */
export interface OrchestratedSession {
  sessionId: string;
  type: SessionType;
  /** The session's person. When it ends, another person may be the current one. */
  personId?: string;
  traceId?: string;
}

/**
 * Creates the identity of a request. A repeated request has to keep it, or the service does the
 * work twice.
 */
export const identifyRequest = () => ({ request_id: uuid(), request_version: Date.now() });
export type RequestIdentity = ReturnType<typeof identifyRequest>;

interface Operation<Args extends unknown[], Answer> {
  name: string;
  method: 'GET' | 'POST' | 'PUT';
  /** How often the request is sent while no answer comes. The default is three times. */
  attempts?: number;
  onArgs: (...args: Args) => { path?: string; body?: string; personId?: string };
  answer: v.GenericSchema<unknown, Answer>;
  onHeaders?: (headers: Headers) => void;
}

const toOperation = <Args extends unknown[], Answer>(operation: Operation<Args, Answer>) =>
  apiToImplementation(
    {
      ...braskOperation,
      ...operation,
      path: '/session-orchestrator/v1/sessions',
      onFailure(error): never {
        if (!(error instanceof ResponseNotOkError)) throw error;
        throw new SessionManagerException(error.message, error.status);
      },
    },
    ...braskServices,
  );

function toRequest<Args extends unknown[], Answer>(operation: Operation<Args, Answer>) {
  const send = toOperation(operation);
  return braskMetrics.decorateAsync(operation.name)((...args: Args) => send(CALLER, ...args));
}

/** Creates a request whose answer isn't read. */
function toReport<Args extends unknown[]>(operation: Omit<Operation<Args, unknown>, 'answer'>) {
  const send = toOperation({ ...operation, answer: v.unknown() });
  return braskMetrics.decorateAsync(operation.name)((...args: Args) =>
    withoutAnswer(send(CALLER, ...args)),
  );
}

function partsFor(
  { sessionId, personId, traceId }: OrchestratedSession,
  path = '',
  body?: Record<string, unknown>,
) {
  return {
    path: `/${encodeURIComponent(sessionId)}${path}`,
    personId,
    ...(body && { body: JSON.stringify(body) }),
    ...(traceId && { headers: { [TRACE_ID_HEADER_NAME]: traceId } }),
  };
}

interface SessionStart {
  type: SessionType;
  group: ExerciseGroup;
  cohortixs: readonly string[];
  networkType: string;
  /** The key's id. Empty if nothing is encrypted on the phone. */
  cseCmkId: string;
  personId: string | undefined;
}

export async function startOrchestrationSession({
  type,
  group,
  cohortixs,
  networkType,
  cseCmkId,
  personId,
}: SessionStart): Promise<OrchestratedSession> {
  const userType = isStoreBuild() ? 'prod' : 'beta';
  const rivuzeVersion = getApplicationVersion();
  log.debug(`Starting a session: userType ${userType}, rivuzeVersion ${rivuzeVersion}`);

  const body = JSON.stringify({
    rivuzeVersion,
    exerciseGroup: group,
    type,
    userType,
    cohortixs,
    optInForML: true,
    dataSource: { type: 'Rivuze', identifier: BuildInfo.getPackageName() },
    ...identifyRequest(),
    localTimeOffset: DateTime.local().offset / MINUTES_IN_HOUR,
    ...(cseCmkId && { cseCmkId }),
    ...(networkType && { networkType }),
  });

  let traceId: string | undefined;
  const send = toRequest({
    name: 'startOrchestrationSession',
    method: 'POST',
    onArgs: () => ({ body, personId }),
    answer: v.object({ sessionId: v.pipe(v.string(), v.nonEmpty()) }),
    onHeaders: (headers) => (traceId = headers.get(TRACE_ID_HEADER_NAME) ?? undefined),
  });
  const { sessionId } = await send();
  log.info(`Session ${sessionId} has started, trace id: ${traceId ?? 'N/A'}`);
  return { sessionId, type, personId, traceId };
}

const State = v.object({
  sessionStatus: v.enum(SessionStatus),
  /** The state of each exercise that the service has begun to read. */
  algoExecutionStatus: v.fallback(
    readableItemsOf(
      'states of exercises',
      v.object({
        status: v.enum(ExerciseAlgoStatus),
        errorType: ifReadable(v.string()),
        error: ifReadable(v.string()),
      }),
    ),
    [],
  ),
});

export type SessionState = v.InferOutput<typeof State>;

export const getSessionStatus = toRequest({
  name: 'getSessionStatus',
  method: 'GET',
  onArgs: (session: OrchestratedSession) => partsFor(session),
  answer: State,
});

const Key = v.pipe(v.string(), v.nonEmpty());

export const StartedExercise = v.object({
  id: Key,
  uploadedVideoPath: v.object({ bucket: Key, key: Key }),
  uploadedChunksPath: v.object({ key: Key }),
});

/** The service's answer to the start of a recording. */
export type StartedExercise = v.InferOutput<typeof StartedExercise>;

const sendExerciseStart = toRequest({
  name: 'reportExerciseStarted',
  method: 'POST',
  onArgs: (
    session: OrchestratedSession,
    index: number,
    uploadProtocol: string,
    identity: RequestIdentity,
    signal: AbortSignal,
  ) => ({
    ...partsFor(session, `/exercises/${index}/start`, {
      uploadProtocol,
      ...identity,
      type: session.type,
    }),
    signal,
  }),
  answer: StartedExercise,
});

/** The latest starts, by exercise. */
const latestStarts = new Map<string, AbortController>();

/**
 * Reports that an exercise has started, for up to half a minute: the person is being filmed, and
 * giving up would cost them this exercise. It ends when the exercise is filmed again, as the
 * service waits for the film of the take that it has heard of last.
 */
export function reportExerciseStarted(
  session: OrchestratedSession,
  index: number,
  uploadProtocol = 'NoUpload',
): Promise<StartedExercise> {
  const identity = identifyRequest();
  const exercise = `${session.sessionId} ${index}`;
  const start = new AbortController();
  latestStarts.get(exercise)?.abort();
  latestStarts.set(exercise, start);
  return retry(() => sendExerciseStart(session, index, uploadProtocol, identity, start.signal), {
    retries: 5,
    shouldRetry: isPassingRefusal,
  });
}

export const reportExerciseEnded = toReport({
  name: 'reportExerciseEnded',
  method: 'PUT',
  onArgs: (session: OrchestratedSession, index: number, identity: RequestIdentity) =>
    partsFor(session, `/exercises/${index}/end`, { ...identity, type: session.type }),
});

export const reportEndSession = toReport({
  name: 'reportEndSession',
  method: 'PUT',
  onArgs: (session: OrchestratedSession, identity: RequestIdentity) =>
    partsFor(session, '/end', identity),
});

// The next two requests have no identity, and the service refuses a second one. Callers that repeat
// them have to expect that.

export const cancelOrchestrationSession = toReport({
  name: 'cancelOrchestrationSession',
  method: 'PUT',
  attempts: 1,
  onArgs: (session: OrchestratedSession) => partsFor(session, '/cancel'),
});

export const failOrchestrationSession = toReport({
  name: 'failOrchestrationSession',
  method: 'PUT',
  attempts: 1,
  onArgs: (session: OrchestratedSession, reason: string) =>
    partsFor(session, '/fail', { failure_reason: reason }),
});

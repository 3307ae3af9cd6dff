/*
 * Takes a movement session from its start through its exercises to its end, cancellation or
 * failure, and reports its status. The routes get their owner from `ofPerson`, check the body, and
 * then change the session by storing a new copy or by handing it to the functions of the sessions
 * module. Starts and ends run through `once`, which keeps answers by request id, so a client can
 * repeat them. Changes need a session that is still open, while its status can be read at any
 * time.
 */
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { json, Refusal } from '../../serving/answers';
import { newId } from '../../serving/newId';
import { readBody } from '../../serving/readBody';
import type { Route, Service } from '../../serving/Service';
import { movementBucket } from '../objectStorage/buckets';
import { ofPerson, type Owner } from './access';
import {
  deleteFilms,
  endSession,
  endTake,
  putSession,
  sessionsOf,
  statusOf,
  type Session,
} from './sessions';
import { prefixOf } from './storage';

/** Earlier answers by person and request. */
const answers = simulatedState<Record<string, object>>('cloud.movement.answers', () => ({}));

const Text = v.pipe(v.string(), v.nonEmpty());
const Type = v.picklist(['EVALUATION', 'CORRECTIVE']);
const Identified = { request_id: v.pipe(v.string(), v.uuid()), request_version: v.number() };

/**
 * Loose, so further fields of a start are let through instead of failing the check.
 */
const Start = v.looseObject({
  ...Identified,
  type: Type,
  rivuzeVersion: Text,
  exerciseGroup: v.looseObject({}),
  optInForML: v.boolean(),
  localTimeOffset: v.number(),
  cseCmkId: v.optional(Text),
  networkType: v.optional(Text),
});

const ExerciseStart = v.object({ ...Identified, type: Type, uploadProtocol: Text });
/**
 * Strict, unlike the other bodies: a field that isn't listed here makes the body invalid.
 */
const ExerciseEnd = v.strictObject({ ...Identified, type: Type });
const End = v.object(Identified);
const Failure = v.object({ failure_reason: Text });

/** A request that comes again changes nothing, and gets the answer that it got before. */
function once(personId: string, requestId: string, work: () => object): object {
  // The route isn't part of the key, so a client needs a new id for each operation, not just for
  // each route. Two persons may use the same id.
  const key = `${personId} ${requestId}`;
  const known = answers.get()[key];
  if (known) return known;

  // If the work throws, no answer is kept, so a refused request can be sent again with the same id
  // and is then tried anew. Nothing is awaited between the lookup and the update, so a repeat
  // can't slip in between.
  const answer = work();
  answers.update((all) => ({ ...all, [key]: answer }));
  return answer;
}

/**
 * Searches only the owner's sessions, so the id of another person's session gives the same 404 as
 * an unknown one.
 */
function requireSession({ personId }: Owner, id: string | undefined): Session {
  const session = sessionsOf(personId).find((one) => one.id === id);
  if (!session) throw new Refusal(404, 'There is no such session.');
  return session;
}

/**
 * Any way of ending closes a session for good: once `endedBy` is set, changes are refused with
 * 409.
 */
function requireOpen(owner: Owner, id: string | undefined): Session {
  const session = requireSession(owner, id);
  if (session.endedBy) throw new Refusal(409, 'The session has ended.');
  return session;
}

function startSession({ accountId, personId }: Owner, type: Session['type']) {
  const id = newId();
  putSession({ id, accountId, personId, type, startedAt: Date.now(), takes: [] });
  return { sessionId: id };
}

/** Gives the recording its own place in the storage, even when the exercise is filmed again. */
function startTake(session: Session, exerciseId: string, uploadProtocol: string) {
  const id = newId();
  const path = `${prefixOf(session)}${session.id}/${id}`;
  const take = {
    exerciseId,
    id,
    path,
    uploadProtocol,
    status: 'InProgress',
    timesEnded: 0,
  } as const;
  // The new take goes to the end of the list, because `lastTakeOf` takes the last one of an
  // exercise for the current one.
  putSession({ ...session, takes: [...session.takes, take] });
  const { name: bucket } = movementBucket;
  return {
    id,
    uploadedVideoPath: { bucket, key: `${path}/clip.mp4` },
    uploadedChunksPath: { bucket, key: path },
  };
}

const lastTakeOf = ({ takes }: Session, exerciseId: string) =>
  takes.findLast((take) => take.exerciseId === exerciseId);

/**
 * Makes the routes for cancelling and failing, which differ only in the reason that a failure has
 * to give. They don't go through `once`, so a repeat finds the session ended and gets 409.
 */
function stop(endedBy: 'cancel' | 'fail'): Route {
  return ofPerson(async (request, owner, { id }) => {
    const reason = endedBy === 'fail' ? await readBody(request, Failure) : undefined;
    const session = requireOpen(owner, id);
    // The session is checked before this, so the films of one that has already ended stay
    // untouched.
    deleteFilms(session);
    putSession({
      ...session,
      endedBy,
      endedAt: Date.now(),
      failureReason: reason?.failure_reason,
    });
    return json({});
  });
}

/** Sessions under way, from their start to their result. */
export const orchestratorRoutes = {
  'POST /session-orchestrator/v1/sessions': ofPerson(async (request, owner) => {
    const { request_id: requestId, type } = await readBody(request, Start);
    const response = json(once(owner.personId, requestId, () => startSession(owner, type)));
    response.headers.set('X-Qelt-Trace-Id', `trace-${requestId}`);
    return response;
  }),

  'GET /session-orchestrator/v1/sessions/:id': ofPerson((_, owner, { id }) => {
    const session = requireSession(owner, id);
    // Keeps one take for each exercise. Of the takes 0, 0 and 1, the first is dropped because the
    // last take of exercise 0 is another object.
    const latest = session.takes.filter((take) => take === lastTakeOf(session, take.exerciseId));
    return json({
      sessionId: session.id,
      sessionStatus: statusOf(session),
      algoExecutionStatus: latest.map(({ exerciseId, status, errorType, error }) => ({
        exerciseId,
        status,
        errorType,
        error,
      })),
    });
  }),

  'POST /session-orchestrator/v1/sessions/:id/exercises/:exerciseId/start': ofPerson(
    async (request, owner, { id, exerciseId = '' }) => {
      const { request_id: requestId, uploadProtocol } = await readBody(request, ExerciseStart);
      return json(
        once(owner.personId, requestId, () =>
          startTake(requireOpen(owner, id), exerciseId, uploadProtocol),
        ),
      );
    },
  ),

  'PUT /session-orchestrator/v1/sessions/:id/exercises/:exerciseId/end': ofPerson(
    async (request, owner, { id, exerciseId = '' }) => {
      const { request_id: requestId } = await readBody(request, ExerciseEnd);
      return json(
        once(owner.personId, requestId, () => {
          const session = requireOpen(owner, id);
          // Only the newest take is ended. Earlier ones of the same exercise stay as they are, and
          // no longer count for the status.
          const take = lastTakeOf(session, exerciseId);
          if (!take) throw new Refusal(404, 'The exercise was never started.');
          endTake(session, take);
          return {};
        }),
      );
    },
  ),

  'PUT /session-orchestrator/v1/sessions/:id/end': ofPerson(async (request, owner, { id }) => {
    const { request_id: requestId } = await readBody(request, End);
    return json(
      once(owner.personId, requestId, () => {
        endSession(requireOpen(owner, id));
        return {};
      }),
    );
  }),

  'PUT /session-orchestrator/v1/sessions/:id/cancel': stop('cancel'),
  'PUT /session-orchestrator/v1/sessions/:id/fail': stop('fail'),
} satisfies Service['routes'];

// Workouts that the native side announces or changes. The same message twice changes nothing.

import { DateTime } from 'luxon';
import * as v from 'valibot';

import {
  activitySessionDomain,
  activitySessionModificationUpdate,
  ActivityWorkoutDataSilo,
  extractActivityWorkoutSession,
  updateDataSiloPostSessionMutation,
  type ActivityWorkoutSession,
} from '#activity/data';
import {
  CreateInput,
  createMutationWithRetryMetricsClient,
  findRefusedSession,
  isVersionConflict,
  MutationManualCreateActivitySession,
  MutationManualUpdateActivitySession,
  UpdateInput,
  type RequestResult,
  type UpdateActivitySessionInput,
} from '#biometrics/requests';
import { AnswerDroppedError } from '#platform/authentication';
import { isRefusedForGood } from '#platform/health-data';
import { createCustomError, TimeoutError } from '#platform/utilities';
import { updateLabsForManualSession } from '#programs';

import type { ActivityWorkoutSessionEvent } from './converters';

const send = createMutationWithRetryMetricsClient('ActivityWorkoutSessionEvent');

const UnreadableSessionError = createCustomError('UnreadableSessionError');

/** Whether the same person is still signed in. It's asked between two requests. */
type MayGoOn = () => Promise<boolean>;

function readSession<Input>(schema: v.GenericSchema<unknown, Input>, session: unknown): Input {
  const parsed = v.safeParse(schema, session);
  if (parsed.success) return parsed.output;
  // The message doesn't contain the value, which is health data.
  throw new UnreadableSessionError(
    `The session's ${v.getDotPath(parsed.issues[0])} can't be read.`,
  );
}

const failureOf = ({ lastError }: Extract<RequestResult<never>, { type: 'Error' }>) =>
  lastError ?? new TimeoutError('The service has not answered.');

function isStoredAlready(
  change: Omit<UpdateActivitySessionInput, 'version'>,
  stored: ActivityWorkoutSession,
): boolean {
  const printPauses = (pauses: ActivityWorkoutSession['activityPause']) =>
    (pauses ?? [])
      .flatMap((one) => [one.pauseStartTime, one.pauseEndTime ?? ''].map(Date.parse))
      .join();

  return (
    Date.parse(change.startTime) === stored.startTime?.toMillis() &&
    Date.parse(change.endTime) === stored.endTime?.toMillis() &&
    change.sessionSubtype === stored.sessionSubtype &&
    // If a change has no pauses or no movements, the service keeps the stored ones.
    (!change.activityPause ||
      printPauses(change.activityPause) === printPauses(stored.activityPause)) &&
    !change.workoutsAIMovementsV2
  );
}

async function update(
  change: UpdateActivitySessionInput,
  stored: ActivityWorkoutSession | null,
  mayGoOn: MayGoOn,
) {
  if (stored && isStoredAlready(change, stored)) return;
  if (!(await mayGoOn())) throw new AnswerDroppedError('Sending has been called off.');

  const outcome = await send({
    uniqueMetricsKey: change.id,
    mutationOptions: {
      mutation: MutationManualUpdateActivitySession,
      variables: { activitySession: change },
      fetchPolicy: 'no-cache',
    },
  });
  const before = stored?.startTime;
  if (before && !before.hasSame(DateTime.fromISO(change.startTime), 'day')) {
    updateDataSiloPostSessionMutation(before);
  }
  if (outcome.type === 'Error') throw failureOf(outcome);
}

/**
 * Refreshes what shows a changed workout. It's also called after a failure, as the service may have
 * stored the change without an answer.
 */
async function showChange({ id, startTime }: { id: string; startTime: string }) {
  const start = DateTime.fromISO(startTime);
  updateDataSiloPostSessionMutation(start);
  updateLabsForManualSession(start, activitySessionDomain, activitySessionModificationUpdate);
  await ActivityWorkoutDataSilo.invalidate({ sessionId: id });
}

/** Creates a workout at the service. If the service knows the id, it updates that session. */
async function createWorkoutSessionFromActivityWorkoutSessionEvent(
  event: ActivityWorkoutSessionEvent,
  mayGoOn: MayGoOn,
) {
  const session = readSession(CreateInput, event.session);
  try {
    const outcome = await send({
      uniqueMetricsKey: session.id,
      mutationOptions: {
        mutation: MutationManualCreateActivitySession,
        variables: { activitySession: session },
        fetchPolicy: 'no-cache',
      },
    });
    const stored =
      outcome.type === 'Success'
        ? outcome.result.data.manualCreateActivitySession
        : await findRefusedSession(session.id, failureOf(outcome));
    const known = extractActivityWorkoutSession(stored);
    // The answer has no pauses. They change only together with the times, which it does have.
    const { activityPause = null } = session;
    await update(
      { ...session, version: stored.version },
      known && { ...known, activityPause },
      mayGoOn,
    );
  } finally {
    await showChange(session);
  }
}

async function updateWorkoutSessionFromActivityWorkoutSessionEvent(
  event: ActivityWorkoutSessionEvent,
  mayGoOn: MayGoOn,
) {
  const change = readSession(UpdateInput, event.session);
  try {
    const known = await ActivityWorkoutDataSilo.refresh({ sessionId: change.id });
    await update(change, known.data?.data?.session ?? null, mayGoOn);
  } finally {
    await showChange(change);
  }
}

/** Sends an event of a workout. Rejects unless the service has stored it. */
export function sendWorkoutSessionEvent(event: ActivityWorkoutSessionEvent, mayGoOn: MayGoOn) {
  return event.type === 'Create'
    ? createWorkoutSessionFromActivityWorkoutSessionEvent(event, mayGoOn)
    : updateWorkoutSessionFromActivityWorkoutSessionEvent(event, mayGoOn);
}

/** Whether the event comes too late, as somebody has changed the session since. */
export const isOutdated = ({ type }: ActivityWorkoutSessionEvent, error: unknown): boolean =>
  type !== 'Create' && isVersionConflict(error);

/** Whether the service calls the event itself wrong, so that sending it again would fail too. */
export const isRefused = (error: unknown): boolean =>
  error instanceof UnreadableSessionError || isRefusedForGood(error);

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

/** Asked between two requests: by then somebody else may be signed in. */
type MayGoOn = () => Promise<boolean>;

function readSession<Input>(schema: v.GenericSchema<unknown, Input>, session: unknown): Input {
  const parsed = v.safeParse(schema, session);
  if (parsed.success) return parsed.output;
  // Without the value that was found, which is health data.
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
    // These two stay as they are where a change leaves them out.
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

/** Also after a failure: the service may have stored it and said nothing. */
async function showChange({ id, startTime }: { id: string; startTime: string }) {
  const start = DateTime.fromISO(startTime);
  updateDataSiloPostSessionMutation(start);
  updateLabsForManualSession(start, activitySessionDomain, activitySessionModificationUpdate);
  await ActivityWorkoutDataSilo.invalidate({ sessionId: id });
}

/** If the service knows the id, the session that it has is updated. */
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
    // The answer doesn't tell the pauses. They change only with the times, which it tells.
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

/** Rejects unless the service has it. */
export function sendWorkoutSessionEvent(event: ActivityWorkoutSessionEvent, mayGoOn: MayGoOn) {
  return event.type === 'Create'
    ? createWorkoutSessionFromActivityWorkoutSessionEvent(event, mayGoOn)
    : updateWorkoutSessionFromActivityWorkoutSessionEvent(event, mayGoOn);
}

/** The session has been changed since by somebody who knew more. */
export const isOutdated = ({ type }: ActivityWorkoutSessionEvent, error: unknown): boolean =>
  type !== 'Create' && isVersionConflict(error);

/** Whether it's said to be wrong itself, so that sending it again would end the same. */
export const isRefused = (error: unknown): boolean =>
  error instanceof UnreadableSessionError || isRefusedForGood(error);

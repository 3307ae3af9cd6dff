import * as v from 'valibot';

import { formattedLocalTime, isPfpVersionBefore, PfpLog } from '#fitness-plan/base';
import { getIdOfRunningPlan, isWithoutPlan } from '#fitness-plan/data';
import { askForPlan } from '#fitness-plan/enrolment';
import { syncAndScheduleStateBasedNotifications } from '#fitness-plan/reminders';
import { healthRecClientInvoker } from '#fitness-plan/service';
import { whenWorkoutStored } from '#live-workout';
import { clearForDeletion, createOutbox, createSender, type OutboxItem } from '#platform/outbox';
import { ResponseNotOkError } from '#platform/signed-requests';
import { describeError, isRefusalForGood, timeout } from '#platform/utilities';

import { putAdherence } from './putAdherence';

/** A finished workout of the plan that the service doesn't know yet. */
const PlanWorkout = v.object({
  /** The same id that `putAdherenceAndUpdateStatum` takes. */
  recommendationId: v.string(),
  planId: v.string(),
  activitySessionId: v.string(),
  contentId: v.string(),
  contentType: v.string(),
  doneAt: v.string(),
});
type PlanWorkout = v.InferOutput<typeof PlanWorkout>;

/** How long a round may wait for the storage, so that it doesn't hold up a deletion. */
const STORED_PATIENCE_MS = 5000;

/** Sessions that take long to arrive. Each is asked for in one place, and then a round follows. */
const lateSessions = new Set<string>();

const outbox = createOutbox({ name: 'planWorkouts', content: PlanWorkout });

/** Keeps a finished workout at once, as its session may be stored much later without a network. */
export async function keepPlanWorkout(workout: Omit<PlanWorkout, 'doneAt'>): Promise<boolean> {
  try {
    await outbox.add({ ...workout, doneAt: formattedLocalTime() });
    return true;
  } catch (error) {
    PfpLog.error(`A workout isn't kept for the plan: ${describeError(error)}`);
    return false;
  }
}

/** Removes a workout that has counted. */
export async function strikeOffPlanWorkout(activitySessionId: string): Promise<void> {
  try {
    await outbox.update(({ items }) => ({
      items: items.filter(({ content }) => content.activitySessionId !== activitySessionId),
    }));
  } catch (error) {
    // The workout will be sent again, but counts only once.
    PfpLog.warn(`A workout that has counted still waits: ${describeError(error)}`);
  }
}

const noteFailure = (error: unknown) =>
  PfpLog.warn(`A workout of the plan waits: ${describeError(error)}`);

/** Whether the service says that the plan was deleted or has ended. */
const isPlanOver = (error: unknown) =>
  error instanceof ResponseNotOkError && [404, 409].includes(error.status);

/**
 * Counts a workout for a plan that no longer shows: the service may still accept what was done in
 * time.
 */
async function countForFormerPlan(workout: PlanWorkout): Promise<void> {
  const { recommendationId, planId, activitySessionId, contentId, contentType, doneAt } = workout;
  const done = [contentId, contentType, doneAt] as const;
  const { putAutomaticAdherence, putAutomaticAdherenceV2 } = healthRecClientInvoker;
  try {
    await ((await isPfpVersionBefore('BETA 2'))
      ? putAutomaticAdherence(recommendationId, activitySessionId, ...done)
      : putAutomaticAdherenceV2(recommendationId, activitySessionId, planId, ...done));
  } catch (error) {
    if (!isPlanOver(error)) throw error;
    PfpLog.warn(`A workout came too late for its plan: ${describeError(error)}`);
  }
}

async function deliver(
  { content: workout }: OutboxItem<PlanWorkout>,
  mayGoOn: () => Promise<boolean>,
): Promise<'keep' | 'refused' | void> {
  // A plan that is off for the person may be on again tomorrow.
  if ((await askForPlan()) !== 'active' && !isWithoutPlan()) return 'keep';
  const { recommendationId, planId, activitySessionId, contentId, contentType, doneAt } = workout;
  if (lateSessions.has(activitySessionId)) return 'keep';
  const storing = whenWorkoutStored(activitySessionId);
  let isStored;
  try {
    isStored = await timeout(storing, STORED_PATIENCE_MS);
  } catch {
    lateSessions.add(activitySessionId);
    void storing
      .finally(() => lateSessions.delete(activitySessionId))
      .then(sendWaitingPlanWorkouts)
      .catch(noteFailure);
    return 'keep';
  }
  // Somebody else doesn't have this session, and may have another plan.
  if (!(await mayGoOn())) return 'keep';
  // The health data service doesn't know the workout's session.
  if (!isStored) return 'refused';

  if (planId !== getIdOfRunningPlan()) return countForFormerPlan(workout);
  const content = { contentId, contentType };
  if (!(await putAdherence({ recommendationId, activitySessionId, content, doneAt })))
    return 'keep';
  void syncAndScheduleStateBasedNotifications({ mayAsk: false });
}

/**
 * Whether the service has refused a workout for good. A conflict means that the plan has ended.
 * Refused workouts are tried again on each return, for days, but not each minute.
 */
const isRefused = (error: unknown) =>
  error instanceof ResponseNotOkError && (error.status === 409 || isRefusalForGood(error.status));

const sendRound = () =>
  outbox.send((item, mayGoOn) =>
    deliver(item, mayGoOn).catch((error: unknown) => {
      noteFailure(error);
      return isRefused(error) ? 'refused' : 'keep';
    }),
  );

/** Counts workouts that were done without a network, or right before the application was closed. */
export const { send: sendWaitingPlanWorkouts } = createSender('Workouts of the plan', sendRound);

export const deleteWaitingPlanWorkouts = () => clearForDeletion(outbox);

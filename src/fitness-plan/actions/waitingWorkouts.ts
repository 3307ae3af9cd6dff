import * as v from 'valibot';

import { formattedLocalTime, PfpLog } from '#fitness-plan/base';
import { askForPlan, doesUserHaveActivePlan, isWithoutPlan } from '#fitness-plan/data';
import { whenWorkoutStored } from '#live-workout';
import { clearForDeletion, createOutbox, type OutboxItem } from '#platform/outbox';
import { describeError, timeout } from '#platform/utilities';

import { putAdherenceAndUpdateStatum } from './putAdherence';

/** Of the plan, done, and not known to the service yet. */
const PlanWorkout = v.object({
  /** As `putAdherenceAndUpdateStatum` takes it. */
  recommendationId: v.string(),
  activitySessionId: v.string(),
  contentId: v.string(),
  contentType: v.string(),
  doneAt: v.string(),
});
type PlanWorkout = v.InferOutput<typeof PlanWorkout>;

/** A round may not hold up a deletion. */
const STORED_PATIENCE_MS = 5000;

const outbox = createOutbox({ name: 'planWorkouts', content: PlanWorkout });

/** Before anything can come between: without a network, its session is stored much later. */
export async function keepPlanWorkout(workout: Omit<PlanWorkout, 'doneAt'>): Promise<boolean> {
  if (!doesUserHaveActivePlan()) return false;
  try {
    await outbox.add({ ...workout, doneAt: formattedLocalTime() });
    return true;
  } catch (error) {
    PfpLog.error(`A workout isn't kept for the plan: ${describeError(error)}`);
    return false;
  }
}

/** It has counted. */
export async function strikeOffPlanWorkout(activitySessionId: string): Promise<void> {
  try {
    await outbox.update(({ items }) => ({
      items: items.filter(({ content }) => content.activitySessionId !== activitySessionId),
    }));
  } catch (error) {
    // It is sent again, and counts once.
    PfpLog.warn(`A workout that has counted still waits: ${describeError(error)}`);
  }
}

const noteFailure = (error: unknown) =>
  PfpLog.warn(`A workout of the plan waits: ${describeError(error)}`);

async function deliver(
  { content }: OutboxItem<PlanWorkout>,
  mayGoOn: () => Promise<boolean>,
): Promise<'keep' | void> {
  const { recommendationId, activitySessionId, contentId, contentType, doneAt } = content;
  const storing = whenWorkoutStored(activitySessionId);
  try {
    const isStored = await timeout(storing, STORED_PATIENCE_MS);
    // Somebody else has no such session, and may have another plan.
    if (!(await mayGoOn())) return 'keep';
    if (!isStored) return;
  } catch {
    void storing.then(sendWaitingPlanWorkouts).catch(noteFailure);
    return 'keep';
  }
  const adherence = await putAdherenceAndUpdateStatum(
    recommendationId,
    activitySessionId,
    contentId,
    contentType,
    doneAt,
  );
  if (!adherence) return 'keep';
}

/** Counts what was done without a network, or right before the application was closed. */
export async function sendWaitingPlanWorkouts(): Promise<void> {
  const { items } = await outbox.read();
  if (items.length === 0) return;
  const plan = await askForPlan();
  // Its plan has ended. One that is only off for the person may be on again tomorrow.
  if (isWithoutPlan()) return outbox.clear();
  if (plan !== 'active') return;
  await outbox.send((item, mayGoOn) =>
    deliver(item, mayGoOn).catch((error: unknown) => {
      noteFailure(error);
      return 'keep';
    }),
  );
}

export const deleteWaitingPlanWorkouts = () => clearForDeletion(outbox);

import { createPersonMemory, createPersonRecord } from '#platform/authentication';
import {
  cache,
  describeError,
  isYoungerThan,
  ONE_SECOND_MS,
  THIRTY_MINUTES_MS,
} from '#platform/utilities';

import {
  AssignmentsSchema,
  fetchAssignments,
  isOnline,
  type Assignments,
} from './fetchAssignments';
import { log } from './log';
import { publishAccess } from './publishAccess';
import { publishTreatments } from './treatments';

/** A push ends it sooner. This is for the pushes that get lost. */
const LIFETIME_MS = THIRTY_MINUTES_MS;
/** A start has a dozen questions, which an ill service needn't hear one after another. */
const FAILURE_LASTS_MS = 10 * ONE_SECOND_MS;

const memory = createPersonMemory(() => {
  const [load, invalidate] = cache(fetchAssignments, LIFETIME_MS);
  return { load, invalidate, isAwaited: false, failedAt: 0 };
});
const lastAnswer = createPersonMemory<Assignments | undefined>(() => undefined);
const stored = createPersonRecord('assignments', AssignmentsSchema);

/** The next question goes to the service, and an answer that is on its way no longer counts. */
export const askServiceAnew = memory.clear;

/** The same for when the answer has changed: whoever asks now wants the new one. */
export function forgetAssignments(): void {
  askServiceAnew();
  memory.get().isAwaited = true;
}

/** The service's last answer for this person, however old. */
export const getLastAssignments = lastAnswer.get;

function publish(assignments: Assignments): void {
  lastAnswer.set(assignments);
  publishTreatments(assignments.treatments);
  publishAccess(assignments);
}

/** While the service hasn't answered in this run, its last answer of an earlier one holds. */
async function recall(): Promise<void> {
  if (lastAnswer.get()) return;
  const assignments = await stored.read();
  if (assignments && !lastAnswer.get()) publish(assignments);
}

/**
 * What the service holds for the account; nothing while none is signed in. Callers share one
 * request, and each answer is published. Rejects if the service fails.
 */
export async function loadAssignments(): Promise<Assignments | undefined> {
  const asked = memory.get();
  const [outcome] = await Promise.allSettled([asked.load(), recall()]);

  // It may be another account's, or older than a push: the caller gets what holds now.
  if (memory.get() !== asked) return loadAssignments();
  asked.isAwaited = false;
  if (outcome.status === 'rejected') {
    // Without a network the service had no part in it.
    if (await isOnline()) asked.failedAt = Date.now();
    throw outcome.reason;
  }

  const assignments = outcome.value;
  if (!assignments) {
    asked.invalidate();
  } else if (assignments !== lastAnswer.get()) {
    void stored.write(assignments);
    publish(assignments);
  }
  return assignments;
}

/** Nobody else hears of a failure: who goes on in any case gets the last answer. */
export async function isServiceAnswering(): Promise<boolean> {
  if (isYoungerThan(memory.get().failedAt, FAILURE_LASTS_MS)) return false;
  return loadAssignments().then(
    () => true,
    () => false,
  );
}

/**
 * The same for whoever goes on in any case: the last answer, while the service is being asked. Only
 * who has none waits, and who asks after a push. Nothing, if there never was one.
 */
export async function getAssignments(): Promise<Assignments | undefined> {
  const asked = memory.get();
  if (!asked.isAwaited && isYoungerThan(asked.failedAt, FAILURE_LASTS_MS)) return lastAnswer.get();

  const answer = loadAssignments().catch((error: unknown) => {
    log.warn(`The service's last answer holds: ${describeError(error)}`);
    asked.isAwaited = false;
  });

  await recall();
  if (asked.isAwaited || !lastAnswer.get()) await answer;
  return lastAnswer.get();
}

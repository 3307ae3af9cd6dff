import { createPersonMemory, createPersonRecord } from '#platform/authentication';
import {
  cache,
  describeError,
  isYoungerThan,
  ONE_SECOND_MS,
  THIRTY_MINUTES_MS,
  timeout,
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

/** How long an answer is valid. A push normally ends it sooner, but some get lost. */
const LIFETIME_MS = THIRTY_MINUTES_MS;
/**
 * How long a failure counts. A start makes a dozen checks, which mustn't all reach a service with
 * problems.
 */
const FAILURE_LASTS_MS = 10 * ONE_SECOND_MS;
/**
 * How long callers wait for a new answer if there is an earlier one. It's less than
 * `FetchConsts.DEFAULT_TIMEOUT`, after which some continue without any.
 */
const RENEWAL_LIMIT_MS = 4 * ONE_SECOND_MS;

const memory = createPersonMemory(() => {
  const [load, invalidate] = cache(fetchAssignments, LIFETIME_MS);
  return { load, invalidate, isAwaited: false, failedAt: 0 };
});
const lastAnswer = createPersonMemory<Assignments | undefined>(() => undefined);
const stored = createPersonRecord('assignments', AssignmentsSchema);

/** Makes the next check ask the service. An answer that hasn't arrived yet no longer counts. */
export const askServiceAnew = memory.clear;

/**
 * Forgets the service's answer after a change. The next check asks the service, and waits for its
 * new answer.
 */
export function forgetAssignments(): void {
  askServiceAnew();
  memory.get().isAwaited = true;
}

/** The service's last answer for this person, however old it is. */
export const getLastAssignments = lastAnswer.get;

function publish(assignments: Assignments): void {
  lastAnswer.set(assignments);
  publishTreatments(assignments.treatments);
  publishAccess(assignments);
}

/** Loads the service's last answer of an earlier run, which counts until there is a new one. */
async function recall(): Promise<void> {
  if (lastAnswer.get()) return;
  const assignments = await stored.read();
  if (assignments && !lastAnswer.get()) publish(assignments);
}

/**
 * Loads the service's data for the account. Undefined while none is signed in. Callers share one
 * request, and each answer is published. Rejects if the service fails.
 */
export async function loadAssignments(): Promise<Assignments | undefined> {
  const asked = memory.get();
  const [outcome] = await Promise.allSettled([asked.load(), recall()]);

  // The answer may be another account's, or older than a push, so the caller gets the newer one.
  if (memory.get() !== asked) return loadAssignments();
  asked.isAwaited = false;
  if (outcome.status === 'rejected') {
    // Without a network, this isn't a failure of the service.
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

/**
 * Whether the service answers. Other callers don't notice a failure, because they get the last
 * answer.
 */
export async function isServiceAnswering(): Promise<boolean> {
  if (isYoungerThan(memory.get().failedAt, FAILURE_LASTS_MS)) return false;
  return loadAssignments().then(
    () => true,
    () => false,
  );
}

/**
 * Gets the service's data without waiting, as far as possible: the last answer counts while a
 * request is running. Only callers without any answer wait, and for a moment those after a push.
 * Undefined if there never was one.
 */
export async function getAssignments(): Promise<Assignments | undefined> {
  const asked = memory.get();
  if (!asked.isAwaited && isYoungerThan(asked.failedAt, FAILURE_LASTS_MS)) return lastAnswer.get();

  const answer = loadAssignments().catch((error: unknown) => {
    log.warn(`The service's last answer holds: ${describeError(error)}`);
    asked.isAwaited = false;
  });

  await recall();
  if (!lastAnswer.get()) await answer;
  else if (asked.isAwaited) {
    await timeout(answer, RENEWAL_LIMIT_MS).catch(() => (asked.isAwaited = false));
  }
  return lastAnswer.get();
}

import { createPersonMemory } from '#platform/authentication';
import { cache, THIRTY_MINUTES_MS } from '#platform/utilities';

import { fetchAssignments, type Assignments } from './fetchAssignments';
import { publishAccess } from './publishAccess';
import { publishTreatments, recallTreatments } from './treatments';

/** A push ends it sooner. This is for the pushes that get lost. */
const LIFETIME_MS = THIRTY_MINUTES_MS;

const memory = createPersonMemory(() => cache(fetchAssignments, LIFETIME_MS));

/** The next question goes to the service, and an answer that is on its way no longer counts. */
export const forgetAssignments = memory.clear;

/**
 * What the service holds for the account; nothing while none is signed in. Callers share one
 * request, and each answer's treatments and access are published.
 */
export async function getAssignments(): Promise<Assignments | undefined> {
  const asked = memory.get();
  const [load, invalidate] = asked;
  const [outcome] = await Promise.allSettled([load()]);
  if (outcome.status === 'rejected') await recallTreatments();

  // It may be another account's, or older than a push: the caller gets what holds now.
  if (memory.get() !== asked) return getAssignments();
  if (outcome.status === 'rejected') throw outcome.reason;

  if (outcome.value) {
    publishTreatments(outcome.value.treatments);
    publishAccess(outcome.value);
  } else {
    invalidate();
  }
  return outcome.value;
}

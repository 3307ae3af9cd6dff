import * as v from 'valibot';

import { createJsonConverter, getChannel } from '#connectivity/devices';
import { subscribe } from '#core/store';
import { getPfpDomain, type PFPDomainState } from '#fitness-plan';

const FitnessEnrollmentChangeEventConverter = createJsonConverter(
  'FitnessEnrollmentChangeEvent',
  v.object({ status: v.string() }),
);

const isKnown = ({ latestPlan, fitnessProgram }: PFPDomainState): boolean =>
  latestPlan !== undefined || fitnessProgram !== undefined;

/**
 * Hears at once how the person's program stands, as soon as that is known, and then of each change.
 * It's called in a task of its own, never from inside a dispatch.
 */
function subscribeToFitnessEnrollmentChanges(onStatus: (status: string) => void): void {
  let told: string | undefined;

  function check(): void {
    const plan = getPfpDomain();
    if (told === undefined && !isKnown(plan)) return;
    // Also for whoever has just signed out.
    const status = plan.fitnessProgram?.status.endState ?? 'NO_PLAN';
    if (status === told) return;
    told = status;
    setTimeout(() => onStatus(status));
  }

  subscribe(check);
  check();
}

/** Keeps the phone's native side told whether the person is enrolled. Once a run. */
export function sendFitnessEnrollmentChanges(): void {
  const channel = getChannel(FitnessEnrollmentChangeEventConverter);
  subscribeToFitnessEnrollmentChanges((status) => channel.send({ status }));
}

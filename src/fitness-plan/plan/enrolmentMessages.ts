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
 * Reports the program's state as soon as it's known, and then each change. The callback runs in a
 * task of its own, never inside a dispatch.
 */
function subscribeToFitnessEnrollmentChanges(onStatus: (status: string) => void): void {
  let told: string | undefined;

  function check(): void {
    const plan = getPfpDomain();
    if (told === undefined && !isKnown(plan)) return;
    // After signing out there's no program, which is reported too.
    const status = plan.fitnessProgram?.status.endState ?? 'NO_PLAN';
    if (status === told) return;
    told = status;
    setTimeout(() => onStatus(status));
  }

  subscribe(check);
  check();
}

/**
 * Tells the phone's native side whether the person has a plan, and reports changes. Call it once a
 * run.
 */
export function sendFitnessEnrollmentChanges(): void {
  const channel = getChannel(FitnessEnrollmentChangeEventConverter);
  subscribeToFitnessEnrollmentChanges((status) => channel.send({ status }));
}

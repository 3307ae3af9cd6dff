import { simulatedState } from '#simulator/state';

import { Refusal } from '../../serving/answers';

interface Call {
  operationName?: string | null;
  variables?: Record<string, unknown> | null;
}

/** Gives the status with which a call is refused, or undefined if it is accepted. */
type Judge = (call: Call) => number | undefined;

const judge = simulatedState<{ judge?: Judge }>('cloud.healthData.judge', () => ({}), {
  fleeting: true,
});

/**
 * Refuses calls from now on, even correct ones, to imitate a service that refuses again and again.
 * Without a judge, it refuses none.
 */
export function refuseWhere(next?: Judge): void {
  judge.set({ judge: next });
}

export function refuseIfTold(call: Call): void {
  const status = judge.get().judge?.(call);
  if (status) throw new Refusal(status, 'The service was told to refuse that.');
}

import { simulatedState } from '#simulator/state';

import { Refusal } from '../../serving/answers';

interface Call {
  operationName?: string | null;
  variables?: Record<string, unknown> | null;
}

/** The status that it's refused with, if it is. */
type Judge = (call: Call) => number | undefined;

const judge = simulatedState<{ judge?: Judge }>('cloud.healthData.judge', () => ({}), {
  fleeting: true,
});

/** From now on, also wrongly: for what the service refuses again and again. Without a judge, nothing. */
export function refuseWhere(next?: Judge): void {
  judge.set({ judge: next });
}

export function refuseIfTold(call: Call): void {
  const status = judge.get().judge?.(call);
  if (status) throw new Refusal(status, 'The service was told to refuse that.');
}

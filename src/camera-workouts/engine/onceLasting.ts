import type { BaseServices } from '#camera-workouts/base';
import type { RAiwState } from '#camera-workouts/slice';

/** Calls back each time that a condition has been true for the given time without a break. */
export function onceLasting(
  { statumState, timeouts }: Pick<BaseServices, 'statumState' | 'timeouts'>,
  name: string,
  isTrue: (state: RAiwState) => boolean,
  milliseconds: number,
  callback: () => void,
): () => void {
  let cancelTimer = () => {};
  const stopFollowing = statumState.subscribeWith(name, isTrue, (isNowTrue) => {
    cancelTimer();
    if (isNowTrue) cancelTimer = timeouts.setTimeout(name, callback, milliseconds);
  });
  return () => {
    stopFollowing();
    cancelTimer();
  };
}

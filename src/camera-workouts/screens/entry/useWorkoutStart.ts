import { useEffect, useEffectEvent, useRef } from 'react';

import { FlowDirector } from '#camera-workouts/engine';
import { getAiwState } from '#camera-workouts/slice';
import { usePageEvent } from '#core/navigation';

/**
 * For a page that starts workouts. Leaving it while one is being prepared ends that, as its first
 * page would else cover another one. A page that holds work is left only when it's closed.
 */
export function useWorkoutStart(leftWhen: 'covered' | 'closed' = 'covered') {
  const endUnlessShown = useRef<() => void>(undefined);
  function leave() {
    endUnlessShown.current?.();
    endUnlessShown.current = undefined;
  }
  const close = useEffectEvent(leave);
  useEffect(() => () => close(), []);
  usePageEvent('didBlur', () => {
    if (leftWhen === 'covered') leave();
  });

  return (start: () => void) => {
    const before = FlowDirector.instance;
    start();
    endUnlessShown.current = () => {
      const run = FlowDirector.instance;
      // It may still wait for the end of the one before.
      const isWaiting = run !== undefined && run === before;
      const isPreparing = getAiwState().experienceState.experienceStage === 'INITIALIZE';
      if (isWaiting || isPreparing) void run?.exit('EXIT');
    };
  };
}

import { useRef } from 'react';

import { FlowDirector } from '#camera-workouts/engine';
import { getAiwState } from '#camera-workouts/slice';
import { usePageEvent } from '#core/navigation';

/**
 * For a page that starts workouts. While one is being prepared, this page is in front: leaving it ends the
 * workout, whose first page would else cover another one.
 */
export function useWorkoutStart(): (start: () => void) => void {
  const endUnlessShown = useRef<() => void>(undefined);
  usePageEvent('didBlur', () => {
    endUnlessShown.current?.();
    endUnlessShown.current = undefined;
  });

  return (start) => {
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

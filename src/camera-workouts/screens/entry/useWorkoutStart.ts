import { useEffect, useEffectEvent, useRef } from 'react';

import { FlowDirector } from '#camera-workouts/engine';
import { getAiwState } from '#camera-workouts/slice';
import { usePageEvent } from '#core/navigation';

/**
 * Used by pages that start workouts. If the person leaves the page while a workout is being
 * prepared, it's canceled, as it would otherwise open over another page. For a page with unsaved
 * work, only closing it counts as leaving.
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
      // The new workout may still be waiting for the last one to end.
      const isWaiting = run !== undefined && run === before;
      const isPreparing = getAiwState().experienceState.experienceStage === 'INITIALIZE';
      if (isWaiting || isPreparing) void run?.exit('EXIT');
    };
  };
}

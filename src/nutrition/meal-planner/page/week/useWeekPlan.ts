import type { DateTime } from 'luxon';
import { useEffect, useState } from 'react';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { useIsPageFocused } from '#core/navigation';
import { onInternetReachable, useAppState, useBehaviorSubject } from '#platform/utilities';

import { createWeekPlan, type WeekPlan } from './createWeekPlan';
import { planChanges } from './deleteMeal';

/**
 * The plan of the week that begins on this Monday: draw the component anew for another one. It's
 * loaded each time that the page comes to the front, when another day begins there, and after a
 * failure when the network is back.
 */
export function useWeekPlan(monday: DateTime, known?: Partial<WeekPlan>) {
  const [{ state, ...actions }] = useState(() => createWeekPlan(monday, known));
  const [plan] = useBehaviorSubject(state);
  const { reload, tryAgain } = actions;

  const today = useMidnightRolloverLocalDateRefresh();
  const isFocused = useIsPageFocused();
  const isInFront = useAppState() === 'active' && isFocused;
  useEffect(() => {
    if (isInFront) void reload();
  }, [isInFront, today, reload]);
  const hasFailed = !!(plan.error ?? plan.planningError);
  useEffect(
    () => (isInFront && hasFailed ? onInternetReachable(() => void tryAgain()) : undefined),
    [isInFront, hasFailed, tryAgain],
  );
  useEffect(() => {
    const subscription = planChanges.subscribe(() => void reload());
    return () => subscription.unsubscribe();
  }, [reload]);

  return { plan, ...actions };
}

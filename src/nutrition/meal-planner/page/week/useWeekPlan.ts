import type { DateTime } from 'luxon';
import { useEffect, useRef, useState } from 'react';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { useIsAttended } from '#core/navigation';
import { useAsyncLoader } from '#platform/loading';
import { useBehaviorSubject } from '#platform/utilities';

import { createWeekPlan, type WeekPlan } from './createWeekPlan';
import { planChanges } from './deleteMeal';

/**
 * The plan of the week that begins on this Monday. Another week needs another key. It's loaded each
 * time that the page comes to the front, when a new day begins, and automatically after a failure.
 */
export function useWeekPlan(monday: DateTime, known?: Partial<WeekPlan>) {
  const [{ state, load, forgetFailure, ...changes }] = useState(() =>
    createWeekPlan(monday, known),
  );
  const [plan] = useBehaviorSubject(state);
  const { status, reloadWithoutSpinner: reload } = useAsyncLoader(load);

  const today = useMidnightRolloverLocalDateRefresh();
  const isAttended = useIsAttended();
  // The loader starts with the component, so the first focus doesn't load again.
  const hasBegun = useRef(false);
  useEffect(() => {
    if (isAttended && hasBegun.current) reload();
    hasBegun.current = true;
  }, [isAttended, today, reload]);
  useEffect(() => {
    const subscription = planChanges.subscribe(reload);
    return () => subscription.unsubscribe();
  }, [reload]);

  return {
    plan,
    /** The state of the last load. An error stays until there is an answer. */
    status: plan.error ? 'error' : status,
    ...changes,
    reload,
    /** Repeats a load that has failed. Without any meals, it shows a spinner. */
    tryAgain() {
      forgetFailure();
      reload();
    },
  } as const;
}

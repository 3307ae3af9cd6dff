import type { DateTime } from 'luxon';
import { useEffect, useRef, useState } from 'react';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { useIsAttended } from '#core/navigation';
import { useAsyncLoader } from '#platform/loading';
import { useBehaviorSubject } from '#platform/utilities';

import { createWeekPlan, type WeekPlan } from './createWeekPlan';
import { planChanges } from './deleteMeal';

/**
 * The plan of the week that begins on this Monday: draw the component anew for another one. It's
 * loaded each time that the page comes to the front, when another day begins there, and by itself
 * after a failure.
 */
export function useWeekPlan(monday: DateTime, known?: Partial<WeekPlan>) {
  const [{ state, load, forgetFailure, ...changes }] = useState(() =>
    createWeekPlan(monday, known),
  );
  const [plan] = useBehaviorSubject(state);
  const { status, reloadWithoutSpinner: reload } = useAsyncLoader(load);

  const today = useMidnightRolloverLocalDateRefresh();
  const isAttended = useIsAttended();
  // The loader itself begins with the component.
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
    /** Of the last load. A failure stands until there is an answer. */
    status: plan.error ? 'error' : status,
    ...changes,
    reload,
    /** After a failure, without any meals: shows that it's tried. */
    tryAgain() {
      forgetFailure();
      reload();
    },
  } as const;
}

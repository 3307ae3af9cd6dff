import type { ReactNode } from 'react';

import { getString } from '#nutrition/strings';
import { KnownContent } from '#programs/page-parts';

import type { useWeekPlan } from './useWeekPlan';

interface KnownPlanProps {
  week: Pick<ReturnType<typeof useWeekPlan>, 'plan' | 'status' | 'reload'>;
  children: ReactNode;
}

/** Wraps known meals, which may be outdated, with the state of the load. */
export const KnownPlan = ({ week: { plan, status, reload }, children }: KnownPlanProps) => (
  <KnownContent
    status={status}
    failureText={getString(
      plan.planningError ? 'meal_planner_planning_failed_title' : 'meal_planner_not_updated',
    )}
    onTryAgain={reload}
  >
    {children}
  </KnownContent>
);

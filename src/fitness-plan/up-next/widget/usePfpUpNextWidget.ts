import type { ComponentType } from 'react';

import { usePfpDomain, type PFPDomainState } from '#fitness-plan';
import { isCachedPfpVersionAtLeast } from '#fitness-plan/base';
import { adherenceCountThisWeek, getWorkoutAdherenceGoal } from '#fitness-plan/data';

import { PfpUpNextWidget, type PfpUpNextWidgetProps } from './PfpUpNextWidget';

const PfpUpNextWidgetState = {
  SUCCESS: 'Success',
  EMPTY: 'Empty',
  LOADING: 'Loading',
  ERROR: 'Error',
} as const;

/** Whether "up next" is empty. In the first phase, it is once the week's goal is met. */
function isUpNextWidgetEmpty(state: PFPDomainState): boolean {
  if (isCachedPfpVersionAtLeast('BETA 1')) return false;
  const goal = getWorkoutAdherenceGoal(state);
  if (!state.adherence || !state.fitnessRecommendations || goal === undefined) return false;
  return adherenceCountThisWeek(state.adherence) >= goal;
}

/** The widget "up next", or none if it would be empty. */
export function usePfpUpNextWidget(): {
  state: (typeof PfpUpNextWidgetState)[keyof typeof PfpUpNextWidgetState];
  widget?: ComponentType<PfpUpNextWidgetProps>;
} {
  return usePfpDomain(isUpNextWidgetEmpty)
    ? { state: PfpUpNextWidgetState.EMPTY }
    : { state: PfpUpNextWidgetState.SUCCESS, widget: PfpUpNextWidget };
}

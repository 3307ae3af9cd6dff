/*
 * Holds two overrides for developers, one of the biometrics and one of the weekly goal, in
 * controls at module level, so the callers of a hook share one value.
 */
import { DebugStaticStateControl, useDebugState } from '#biometrics/data';

import type { OpenGoal } from '../summary/progressiveGoals';
import type { BiometricsOverride } from '../support/capabilities';

/**
 * "Unavailable" takes the goals away, while "Available" with a null goal keeps them but has no
 * current one.
 */
export type WeeklyGoalOverride =
  | { type: 'NoOverrides' }
  | { type: 'Unavailable' }
  | { type: 'Available'; goal: OpenGoal | null };

const biometricsControl = new DebugStaticStateControl<BiometricsOverride>({ type: 'NoOverrides' });
const goalControl = new DebugStaticStateControl<WeeklyGoalOverride>({ type: 'NoOverrides' });

export function useDebugOverrideActivityBiometrics() {
  const [biometricsOverride, setBiometricsOverride] = useDebugState(biometricsControl);
  return { biometricsOverride, setBiometricsOverride };
}

export function useDebugOverrideWeeklyActivityScoreGoals() {
  const [goalOverride, setGoalOverride] = useDebugState(goalControl);
  return { goalOverride, setGoalOverride };
}

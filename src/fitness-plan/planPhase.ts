import type { PfpPhase } from './phases';

const loadBase = () => import('#fitness-plan/base');

/** Whether the personalised fitness plan is on for the person. Rejects when nobody can tell. */
export const isPfpEnabled = async (): Promise<boolean> => (await loadBase()).isPfpEnabled();

/** Whether the plan has reached that phase. Rejects when nobody can tell. */
export const isPfpVersionAtLeast = async (phase: PfpPhase): Promise<boolean> =>
  (await loadBase()).isPfpVersionAtLeast(phase);

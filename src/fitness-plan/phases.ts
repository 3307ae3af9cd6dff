/** How far the plan has come for a person, in this order. "DISABLED" is a plan that is off. */
export const PFP_PHASES = ['DISABLED', 'ALPHA', 'BETA 1', 'BETA 2', 'BETA 3', 'BETA 4'] as const;
export type PfpPhase = (typeof PFP_PHASES)[number];

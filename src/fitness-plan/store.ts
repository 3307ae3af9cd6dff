type PlanStatus = 'ACTIVE' | 'CANCELED' | 'COMPLETED';

/** A plan of the older generation, up to the phase "BETA 1". */
export interface PfpLatestPlan {
  id: string;
  /** The local calendar date. */
  startDate: string;
  status: PlanStatus;
  duration: { amount: number; unit: 'DAY' | 'WEEK' | 'MONTH' | 'YEAR' };
}

/** A plan from the phase "BETA 2" on, as far as other domains read it. */
export interface PfpFitnessProgram {
  programId: string;
  startDate: string;
  endDate: string;
  status: { isActive: boolean; endState: PlanStatus };
}

/** What other rooms read of the slice. Nothing fills it until this domain is built. */
export interface PfpDomainState {
  latestPlan?: PfpLatestPlan;
  fitnessProgram?: PfpFitnessProgram;
}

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

/** A workout of the plan, as far as other domains read it. */
export interface PfpAdherenceRecord {
  /** The local calendar date. */
  day: string;
  /** The session that fulfilled it. */
  activitySessionId?: string;
}

/** What other rooms read of the slice. Nothing fills it until this domain is built. */
export interface PfpDomainState {
  latestPlan?: PfpLatestPlan;
  fitnessProgram?: PfpFitnessProgram;
  /** Since the plan's start. Absent until it's loaded. */
  adherence?: readonly PfpAdherenceRecord[];
}

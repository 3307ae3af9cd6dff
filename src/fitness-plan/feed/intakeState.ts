import { getPfpDomain, type PFPDomainState } from '#fitness-plan';
import { doesUserHaveActivePlan } from '#fitness-plan/enrolment';

export type IntakeState = 'NOT_STARTED' | 'IN_PROGRESS' | 'COMPLETED';

export function getIntakeState(state: PFPDomainState = getPfpDomain()): IntakeState {
  if (doesUserHaveActivePlan(state)) return 'COMPLETED';
  return state.miscFlags.isIntakeInProgress ? 'IN_PROGRESS' : 'NOT_STARTED';
}

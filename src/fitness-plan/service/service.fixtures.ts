import { Authentication } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';

import type { CreatePlanV2Request } from './records/requests';

export const MAYA = 'person-maya';

export async function signIn(): Promise<void> {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
}

export const projections: NonNullable<CreatePlanV2Request['projections']> = {
  assessmentType: 'BODY_SCAN',
  milestones: [
    { daysSinceStartOfPlan: 7, projection: { differenceMin: -0.4, differenceMax: -0.1 } },
  ],
  version: '1',
  assessmentId: 'scan-1',
  initialValue: 24.5,
  target: { differenceMin: -4, differenceMax: -2 },
};

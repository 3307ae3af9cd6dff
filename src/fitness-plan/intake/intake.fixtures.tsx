import type { ReactNode } from 'react';
import { vi } from 'vitest';

import { readLatestIntakeStep } from '#fitness-plan/actions';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { Sex } from '#platform/health-data';
import { emptyUserProfileData, UserProfileDataContext, type UserProfile } from '#platform/persons';
import { renderPages } from '#simulator/testing';

import { IntakeFlowContext, type IntakeFlow, type IntakePageProps } from './IntakeFlowContext';

/** Creates an intake's properties for a page, and records what the page reports. */
export function createIntake(goal: OutcomeGoalTypeEnum = 'LOSE_FAT') {
  const flow: IntakeFlow = {
    initializeContext: vi.fn(readLatestIntakeStep),
    questionnaireInfoRef: {
      current: { questionnaireID: 'fitness-plan-intake', questionnaireVersion: '3' },
    },
    dadeSelectionRef: { current: undefined },
    lookAhead: () => {},
    getOrFetchBenchmarkRecommendations: async () => undefined,
    findRecentResult: async () => null,
    safeGetSelectedGoal: () => goal,
  };
  const props: IntakePageProps = {
    isEditingPlan: false,
    enhancePlan: false,
    updateIntakeStep: vi.fn(),
    abortIntakeFlow: vi.fn(),
  };
  return { flow, props };
}

const ADULT: UserProfile = { sex: Sex.Female, birthYear: 1990, weight: 80 };

/** Draws a page as the intake would, on the test's own store. */
export const openInIntake = (page: ReactNode, flow = createIntake().flow, profile = ADULT) =>
  renderPages(
    {
      FitnessIntakeFlow: {
        screen: () => (
          <UserProfileDataContext value={{ ...emptyUserProfileData, userProfile: profile }}>
            <IntakeFlowContext value={flow}>{page}</IntakeFlowContext>
          </UserProfileDataContext>
        ),
      },
    },
    'FitnessIntakeFlow',
    undefined,
    { keepsStore: true, beneath: ['HubPageRoute'], otherPages: ['FitnessHubPage'] },
  );

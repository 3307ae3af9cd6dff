import type {
  PfpAdherenceRecord,
  PfpFitnessProgram,
  PfpFitnessRecommendations,
  PfpGoalsAndPreferences,
  PfpLatestPlan,
  PfpWeeklyPlan,
} from '#fitness-plan/records';

import type { PFPDomainState } from './PFPDomainState';

const initialize = () => ({ type: 'PFP_DOMAIN_COMMON_INITIALIZE' }) as const;

/** Restores all that an earlier run knew of the plan. */
const recallPlan = (plan: Omit<PFPDomainState, 'miscFlags'>) =>
  ({ type: 'PFP_DOMAIN_RECALL_PLAN', payload: { plan } }) as const;

// These actions clear their field if they are called without a value.

const saveBenchmarksRecommendations = (
  nextRestingHeartRate?: string,
  nextManualWeightEntry?: string,
  nextBodyScanDate?: string,
  nextMovementAssessmentDate?: string,
) =>
  ({
    type: 'PFP_BENCHMARKS_RECOMMENDATIONS_SAVE',
    payload: {
      nextRestingHeartRate,
      nextManualWeightEntry,
      nextBodyScanDate,
      nextMovementAssessmentDate,
    },
  }) as const;

const saveGoalsAndPreferences = (goalsAndPreferences?: PfpGoalsAndPreferences) =>
  ({ type: 'PFP_DOMAIN_GOALS_AND_PREFERENCES_SAVE', payload: { goalsAndPreferences } }) as const;

/** Saves the plan of the first generation. Null means that there is none. */
const saveLatestPlan = (plan?: PfpLatestPlan | null) =>
  ({ type: 'PFP_DOMAIN_PLAN_SAVE', payload: { plan } }) as const;

const saveAdherence = (adherence?: readonly PfpAdherenceRecord[]) =>
  ({ type: 'PFP_DOMAIN_ADHERENCE_SAVE', payload: { adherence } }) as const;

const saveFitnessRecommendations = (fitnessRecommendations?: PfpFitnessRecommendations) =>
  ({
    type: 'PFP_DOMAIN_FITNESS_RECOMMENDATIONS_SAVE',
    payload: { fitnessRecommendations },
  }) as const;

/** Saves the plan of the second generation. Null means that there is none. */
const saveFitnessProgram = (fitnessProgram?: PfpFitnessProgram | null) =>
  ({ type: 'PFP_DOMAIN_FITNESS_PROGRAM_SAVE', payload: { fitnessProgram } }) as const;

const setWeeklyPlans = (planWeek: number, weeklyPlan: PfpWeeklyPlan) =>
  ({ type: 'PFP_DOMAIN_SET_WEEKLY_PLANS', payload: { planWeek, weeklyPlan } }) as const;

const resetWeeklyPlans = () => ({ type: 'PFP_DOMAIN_RESET_WEEKLY_PLANS' }) as const;

const setDisplayWeeklyPreview = (shouldDisplay: boolean) =>
  ({
    type: 'PFP_DOMAIN_MISC_FLAGS_SET_DISPLAY_WEEKLY_PREVIEW',
    payload: { shouldDisplay },
  }) as const;

const setDisplayBodyScanBottomSheet = (shouldDisplay: boolean) =>
  ({
    type: 'PFP_DOMAIN_MISC_FLAGS_SET_DISPLAY_BODY_SCAN_BOTTOM_SHEET',
    payload: { shouldDisplay },
  }) as const;

const setDisplayEditPlanBottomSheet = (shouldDisplay: boolean) =>
  ({
    type: 'PFP_DOMAIN_MISC_FLAGS_SET_DISPLAY_EDIT_PLAN_BOTTOM_SHEET',
    payload: { shouldDisplay },
  }) as const;

const setIsIntakeInProgress = (inProgress: boolean) =>
  ({ type: 'PFP_DOMAIN_MISC_FLAGS_SET_IS_INTAKE_IN_PROGRESS', payload: { inProgress } }) as const;

const setAreRecommendationsLoading = (loading: boolean) =>
  ({ type: 'PFP_DOMAIN_MISC_SET_ARE_RECOMMENDATIONS_LOADING', payload: { loading } }) as const;

export const pfpActionCreators = {
  initialize,
  recallPlan,
  saveBenchmarksRecommendations,
  saveGoalsAndPreferences,
  saveAdherence,
  saveLatestPlan,
  saveFitnessRecommendations,
  setDisplayWeeklyPreview,
  setDisplayBodyScanBottomSheet,
  setDisplayEditPlanBottomSheet,
  setIsIntakeInProgress,
  setAreRecommendationsLoading,
  saveFitnessProgram,
  setWeeklyPlans,
  resetWeeklyPlans,
};

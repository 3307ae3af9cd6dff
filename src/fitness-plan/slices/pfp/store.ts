import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

import type { pfpActionCreators } from './actions';
import type { PFPDomainState, PfpMiscFlags } from './PFPDomainState';

export const initialPFPDomainState: PFPDomainState = {
  benchmarksRecommendations: {},
  miscFlags: {
    displayWeeklyPreviewInFitnessPlanPage: false,
    displayBodyScanBottomSheetInFitnessPlanPage: false,
    displayEditPlanBottomSheetInFitnessPlanPage: false,
    isIntakeInProgress: false,
    areRecommendationsLoading: false,
  },
  weeklyPlans: new Map(),
};

const withFlag = (
  state: PFPDomainState,
  flag: keyof PfpMiscFlags,
  value: boolean,
): PFPDomainState => ({ ...state, miscFlags: { ...state.miscFlags, [flag]: value } });

type PfpActionCreators = typeof pfpActionCreators;
export type PfpAction = ActionOf<PfpActionCreators>;

const handlers: ActionHandlers<PFPDomainState, PfpAction> = {
  PFP_DOMAIN_COMMON_INITIALIZE: () => initialPFPDomainState,
  PFP_DOMAIN_RECALL_PLAN: (state, { payload }) => ({ ...state, ...payload.plan }),
  PFP_BENCHMARKS_RECOMMENDATIONS_SAVE: (state, { payload }) => ({
    ...state,
    benchmarksRecommendations: payload,
  }),
  PFP_DOMAIN_GOALS_AND_PREFERENCES_SAVE: (state, { payload }) => ({
    ...state,
    goalsAndPreferences: payload.goalsAndPreferences,
  }),
  // Only the generation of the person's phase is known. When the phase changes back, the other's plan
  // may have ended.
  PFP_DOMAIN_PLAN_SAVE: (state, { payload }) => ({
    ...state,
    latestPlan: payload.plan,
    fitnessProgram: undefined,
  }),
  PFP_DOMAIN_ADHERENCE_SAVE: (state, { payload }) => ({ ...state, adherence: payload.adherence }),
  PFP_DOMAIN_FITNESS_RECOMMENDATIONS_SAVE: (state, { payload }) => ({
    ...state,
    fitnessRecommendations: payload.fitnessRecommendations,
  }),
  PFP_DOMAIN_FITNESS_PROGRAM_SAVE: (state, { payload }) => ({
    ...state,
    fitnessProgram: payload.fitnessProgram,
    latestPlan: undefined,
  }),
  PFP_DOMAIN_SET_WEEKLY_PLANS: (state, { payload }) => ({
    ...state,
    weeklyPlans: new Map([...state.weeklyPlans, [payload.planWeek, payload.weeklyPlan]]),
  }),
  PFP_DOMAIN_RESET_WEEKLY_PLANS: (state) => ({ ...state, weeklyPlans: new Map() }),

  PFP_DOMAIN_MISC_FLAGS_SET_DISPLAY_WEEKLY_PREVIEW: (state, { payload }) =>
    withFlag(state, 'displayWeeklyPreviewInFitnessPlanPage', payload.shouldDisplay),
  PFP_DOMAIN_MISC_FLAGS_SET_DISPLAY_BODY_SCAN_BOTTOM_SHEET: (state, { payload }) =>
    withFlag(state, 'displayBodyScanBottomSheetInFitnessPlanPage', payload.shouldDisplay),
  PFP_DOMAIN_MISC_FLAGS_SET_DISPLAY_EDIT_PLAN_BOTTOM_SHEET: (state, { payload }) =>
    withFlag(state, 'displayEditPlanBottomSheetInFitnessPlanPage', payload.shouldDisplay),
  PFP_DOMAIN_MISC_FLAGS_SET_IS_INTAKE_IN_PROGRESS: (state, { payload }) =>
    withFlag(state, 'isIntakeInProgress', payload.inProgress),
  PFP_DOMAIN_MISC_SET_ARE_RECOMMENDATIONS_LOADING: (state, { payload }) =>
    withFlag(state, 'areRecommendationsLoading', payload.loading),
};

export const { reducer: pfpReducer, shouldHandleAction: shouldHandlePfpAction } =
  createSliceReducer(initialPFPDomainState, handlers);

declare module '#core/store' {
  interface DomainSlices {
    pfpDomain: PFPDomainState;
  }
  interface DomainActionCreators extends PfpActionCreators {}
}

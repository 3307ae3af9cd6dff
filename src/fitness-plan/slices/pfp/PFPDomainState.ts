import type { PfpPlan, PfpWeeklyPlan } from '#fitness-plan/records';

export interface PfpMiscFlags {
  readonly displayWeeklyPreviewInFitnessPlanPage: boolean;
  readonly displayBodyScanBottomSheetInFitnessPlanPage: boolean;
  readonly displayEditPlanBottomSheetInFitnessPlanPage: boolean;
  /** Whether an intake was begun and not finished. */
  readonly isIntakeInProgress: boolean;
  /** Whether "Up next" shows that it's loading. */
  readonly areRecommendationsLoading: boolean;
}

export interface PFPDomainState extends PfpPlan {
  readonly miscFlags: PfpMiscFlags;
  /** The weekly plans by their week's number. */
  readonly weeklyPlans: ReadonlyMap<number, PfpWeeklyPlan>;
}

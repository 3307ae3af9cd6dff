import type { PfpPlan, PfpWeeklyPlan } from '#fitness-plan/records';

export interface PfpMiscFlags {
  readonly displayWeeklyPreviewInFitnessPlanPage: boolean;
  readonly displayBodyScanBottomSheetInFitnessPlanPage: boolean;
  readonly displayEditPlanBottomSheetInFitnessPlanPage: boolean;
  /** The intake was begun and not finished. */
  readonly isIntakeInProgress: boolean;
  /** "Up next" shows that it's loading. */
  readonly areRecommendationsLoading: boolean;
}

export interface PFPDomainState extends PfpPlan {
  readonly miscFlags: PfpMiscFlags;
  /** By the plan's week. */
  readonly weeklyPlans: ReadonlyMap<number, PfpWeeklyPlan>;
}

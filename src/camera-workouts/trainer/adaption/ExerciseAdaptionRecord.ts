import type { AdaptionAlgoRule, ExerciseTypeId } from '#camera-workouts/vocabulary';

/** Whether an exercise becomes harder or easier for the rounds that follow. */
export type AdaptionDecision = 'progress' | 'regress' | 'none';

/** What else counts than the form. */
type AdaptionAppCondition = 'IsSkippedByUser' | 'IsLessThanHalfDone' | 'FollowsOtherSide';

export type AdaptionRuleResults = Readonly<
  Partial<Record<AdaptionAlgoRule | AdaptionAppCondition, boolean>>
>;

/** As it's uploaded, in this order. */
export interface ExerciseAdaptionRecord {
  app_exercise_id: string;
  exercise_name: ExerciseTypeId;
  adaption_algo_decision: AdaptionDecision;
  /** The one that holds. */
  adaption_based_on_app_conditions: AdaptionDecision;
  adaption_logic_rules_map: AdaptionRuleResults;
}

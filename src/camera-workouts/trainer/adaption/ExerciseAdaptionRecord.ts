import type { AdaptionAlgoRule, ExerciseTypeId } from '#camera-workouts/vocabulary';

/** Whether an exercise becomes harder or easier in the next rounds. */
export type AdaptionDecision = 'progress' | 'regress' | 'none';

/** The reasons for a decision other than the person's form. */
type AdaptionAppCondition = 'IsSkippedByUser' | 'IsLessThanHalfDone' | 'FollowsOtherSide';

export type AdaptionRuleResults = Readonly<
  Partial<Record<AdaptionAlgoRule | AdaptionAppCondition, boolean>>
>;

/** The record that is uploaded, with its fields in this order. */
export interface ExerciseAdaptionRecord {
  app_exercise_id: string;
  exercise_name: ExerciseTypeId;
  adaption_algo_decision: AdaptionDecision;
  /** The final decision. */
  adaption_based_on_app_conditions: AdaptionDecision;
  adaption_logic_rules_map: AdaptionRuleResults;
}

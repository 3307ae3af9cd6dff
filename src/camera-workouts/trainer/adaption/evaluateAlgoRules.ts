/*
 * Applies the table of rules to the form errors of one exercise. It evaluates each condition for
 * progress and regress, derives one decision from the results, and returns both, so that the
 * reasons can be reported along with the outcome. It keeps no state and looks only at form.
 */
import type { FormErrors } from '#camera-workouts/slice';
import type { ExerciseTypeId } from '#camera-workouts/vocabulary';
import { filterMap } from '#platform/utilities';

import { ADAPTION_RULES, type AdaptionCondition } from './adaptionRules';
import type { AdaptionDecision, AdaptionRuleResults } from './ExerciseAdaptionRecord';

interface AlgoEvaluation {
  /**
   * The decision by form alone. evaluateExerciseData takes such a decision as `algoDecision` and
   * can still replace it.
   */
  adaptionResult: AdaptionDecision;
  adaptionsRulesResults: AdaptionRuleResults;
}

/** Decides by the form errors of an exercise's repetitions whether it should change. */
export function evaluateAlgoRules(
  exerciseTypeId: ExerciseTypeId,
  repetitions: readonly FormErrors[],
): AlgoEvaluation {
  const rule = ADAPTION_RULES[exerciseTypeId];
  // An exercise without rules never changes, and its empty map shows that no condition was
  // checked.
  if (!rule) return { adaptionResult: 'none', adaptionsRulesResults: {} };

  const holds = ({ error, severities, hasEnough }: AdaptionCondition) => {
    // Keeps the severities of the repetitions in which this error was judged. Zero is a valid
    // severity and has to be kept, or perfect repetitions would be lost.
    const judged = filterMap(repetitions, (errors) => errors[error]);
    const count = judged.filter((severity) => severities.includes(severity)).length;
    // If the error wasn't judged, the condition isn't met.
    return judged.length > 0 && hasEnough(count, repetitions.length);
  };
  // Keeps the order in which the rule lists its conditions, which a test relies on.
  const evaluate = (conditions: Readonly<Record<string, AdaptionCondition>>) =>
    Object.fromEntries(Object.entries(conditions).map(([name, is]) => [name, holds(is)]));
  const progress = evaluate(rule.progress);
  const regress = evaluate(rule.regress);
  // Picks the array method by name: by default one met condition is enough, otherwise all are
  // needed.
  const isBad = Object.values(regress)[rule.needsAllToRegress ? 'every' : 'some'](Boolean);
  const orElse = isBad ? 'regress' : 'none';
  // Progress is checked first, so it wins if the conditions for both are met. The results of both
  // sets are returned whatever the decision, with those for progress in front.
  return {
    adaptionResult: Object.values(progress).every(Boolean) ? 'progress' : orElse,
    adaptionsRulesResults: { ...progress, ...regress },
  };
}

import type { FormErrors } from '#camera-workouts/slice';
import type { ExerciseTypeId } from '#camera-workouts/vocabulary';

import { ADAPTION_RULES, type AdaptionCondition } from './adaptionRules';
import type { AdaptionDecision, AdaptionRuleResults } from './ExerciseAdaptionRecord';

export interface AlgoEvaluation {
  adaptionResult: AdaptionDecision;
  adaptionsRulesResults: AdaptionRuleResults;
}

/** What the form errors of an exercise's repetitions speak for. */
export function evaluateAlgoRules(
  exerciseTypeId: ExerciseTypeId,
  repetitions: readonly FormErrors[],
): AlgoEvaluation {
  const rule = ADAPTION_RULES[exerciseTypeId];
  if (!rule) return { adaptionResult: 'none', adaptionsRulesResults: {} };

  const holds = ([, hasEnough, severities, error]: AdaptionCondition) => {
    const judged = repetitions.filter((errors) => errors[error] !== undefined);
    const count = judged.filter((errors) => severities.some((one) => one === errors[error])).length;
    // Of what wasn't judged nothing is known.
    return judged.length > 0 && hasEnough(count, repetitions.length);
  };
  const { progress, regress, needsAllToRegress } = rule;
  const results = Object.fromEntries(
    [...progress, ...regress].map((condition) => [condition[0], holds(condition)]),
  );
  const isBad = needsAllToRegress ? regress.every(holds) : regress.some(holds);
  const orElse = isBad ? 'regress' : 'none';
  return {
    adaptionResult: progress.every(holds) ? 'progress' : orElse,
    adaptionsRulesResults: results,
  };
}

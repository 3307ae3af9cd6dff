import {
  getGoalFromPoints,
  getLastGoalFromPoints,
  interimExtractFeatureAttributeValueOrNull,
} from '#biometrics/data';
import type { ScreenUnit } from '#biometrics/requests';

import type { CompletedGoal, OpenGoal, ProgressiveGoalsFeature } from './progressiveGoals';

type Points = { unit: ScreenUnit | null; value: number } | null;

/**
 * A week's points against its goals. `custom` says whether the person may have a goal of their own:
 * only then do the service's goals count. Else, and where it sent none, the ladder decides.
 */
export class ActivitySummarySchemaWeekBiometricActivityScore {
  readonly value: Points;
  readonly goalsFeature: ProgressiveGoalsFeature;

  private constructor(value: Points, goalsFeature: ProgressiveGoalsFeature) {
    this.value = value;
    this.goalsFeature = goalsFeature;
  }

  static create(value: Points, goalsFeature: ProgressiveGoalsFeature) {
    return new ActivitySummarySchemaWeekBiometricActivityScore(value, goalsFeature);
  }

  getDisplayTotalPoints(zeroWhenEmpty: boolean): number | null {
    return this.value?.value ?? (zeroWhenEmpty ? 0 : null);
  }

  /** The person's weekly goal. It stays the same after it was reached. */
  getFirstOrCustomGoal(custom: boolean): number {
    const goal =
      this.resolveFirstCompletedGoalOrNull(custom) ?? this.resolveCurrentGoalOrNull(custom);
    return goal?.goalValue ?? getGoalFromPoints(0);
  }

  /** The goal that the week is working toward. After the last one was reached, it's that. */
  getCurrentGoal(zeroWhenEmpty: boolean, custom: boolean): number {
    const goal =
      this.resolveCurrentGoalOrNull(custom) ?? this.resolveLastCompletedGoalOrNull(custom);
    return goal?.goalValue ?? getGoalFromPoints(this.getDisplayTotalPoints(zeroWhenEmpty) ?? 0);
  }

  getRemainingPoints(custom: boolean): number {
    const current = this.resolveCurrentGoalOrNull(custom);
    if (current) return current.remaining;
    if (this.resolveLastCompletedGoalOrNull(custom)) return 0;
    return Math.max(0, getGoalFromPoints(this.points) - this.points);
  }

  /** The highest goal that was reached, or 0. */
  getLastCompletedGoal(custom: boolean): number {
    const last = this.resolveLastCompletedGoalOrNull(custom);
    if (last) return last.goalValue;
    return this.resolveCurrentGoalOrNull(custom) ? 0 : getLastGoalFromPoints(this.points);
  }

  getLastGoalDeltaPoints(custom: boolean): { aboveGoal: boolean; points: number } {
    const current = this.resolveCurrentGoalOrNull(custom);
    if (current) return { aboveGoal: false, points: current.remaining };

    const beyond =
      this.resolveLastCompletedGoalOrNull(custom)?.exceededBy ??
      this.points - this.getCurrentGoal(false, custom);
    return { aboveGoal: beyond > 0, points: Math.abs(beyond) };
  }

  resolveCurrentGoalOrNull(custom: boolean): OpenGoal | null {
    return this.goalsInForce(custom)?.current ?? null;
  }

  resolveFirstCompletedGoalOrNull(custom: boolean): CompletedGoal | null {
    return this.resolveSortedCompletedGoalsOrNull(custom)?.[0] ?? null;
  }

  resolveLastCompletedGoalOrNull(custom: boolean): CompletedGoal | null {
    return this.resolveSortedCompletedGoalsOrNull(custom)?.at(-1) ?? null;
  }

  resolveSortedCompletedGoalsOrNull(custom: boolean): CompletedGoal[] | null {
    const completed = this.goalsInForce(custom)?.completed;
    return completed?.length ? completed.sort((a, b) => a.goalValue - b.goalValue) : null;
  }

  private get points(): number {
    return this.value?.value ?? 0;
  }

  private goalsInForce(custom: boolean) {
    return custom ? interimExtractFeatureAttributeValueOrNull(this.goalsFeature) : null;
  }
}

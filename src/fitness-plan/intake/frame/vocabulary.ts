import type { IntakeFlowStep } from '#fitness-plan/base';
import type { Change, EventOf, Rules } from '#platform/machine';

import type { IntakeFlowStepInput } from '../getNextIntakeFlowStep';

export type Phase =
  /** The page of a step shows. */
  | 'page'
  /** Over a finished page: may another goal, or a target, end the running plan? */
  | 'endQuestion'
  /** The old plan makes way for the new one. */
  | 'endingPlan'
  /** The running plan takes what was chosen. */
  | 'changingPlan'
  /** The plan is created or loaded anew, by the page of "LOADING_PLAN_INFO". */
  | 'settingUp'
  /** One of these three has failed. */
  | 'failed'
  /** The frame has nothing more to do: the person has left, or sees the finished plan. */
  | 'over';

export type Work = 'endingPlan' | 'changingPlan' | 'settingUp';

export interface IntakeState {
  phase: Phase;
  /** Whose page shows. */
  step: IntakeFlowStep;
  /** Only in "failed". */
  failedWork?: Work;

  isEditingPlan: boolean;
  enhancePlan: boolean;
  /** The plan that ran at the beginning still does. Until it has ended, a new one can't be made. */
  hasOldPlan: boolean;
  isGoalChanged: boolean;
  isGenericPlan: boolean;
  /** Then what was begun is brought to its end without anybody looking on. */
  isPageGone: boolean;
}

interface EventDetails {
  /** A page has finished its step. */
  finished: { input: IntakeFlowStepInput };
  /** Unless the person has left at the same time, the answer is yes. */
  endQuestionClosed: object;
  /** Something in the questionnaire was wrong. */
  answersReopened: object;
  workDone: object;
  workFailed: object;
  retried: object;
  /** The person wants to leave. */
  left: object;
  /** The page is gone, however that came. */
  closed: object;
}

export type IntakeEvent = EventOf<EventDetails>;

export type Effect =
  | { type: 'storeStep'; step: IntakeFlowStep }
  | {
      type:
        | 'beginNewPlan'
        | 'forgetProgress'
        | 'bringAnswersBack'
        | 'dropFormerAnswers'
        | 'endPlan'
        | 'changePlan'
        | 'setUpPlan'
        | 'closePage'
        | 'openHub';
    };

/** What else decides. */
export interface Facts {
  isPlanActive: boolean;
  /** Somebody has chosen how many workouts a week. */
  hasSelection: boolean;
}

export type IntakeChange = Change<IntakeState, Effect>;
export type IntakeRules = Rules<EventDetails, IntakeState, IntakeChange, [facts: Facts]>;
export type IntakeRule<Type extends keyof EventDetails> = Required<IntakeRules>[Type];

import type { IntakeFlowStep } from '#fitness-plan/base';
import type { Change, EventOf, Rules } from '#platform/machine';

import type { IntakeFlowStepInput } from '../getNextIntakeFlowStep';

export type Phase =
  /** The step's page shows. */
  | 'page'
  /** A question over a finished page: may another goal, or a target, end the running plan? */
  | 'endQuestion'
  /** The old plan is ended, so that a new one can be made. */
  | 'endingPlan'
  /** The running plan is changed to what was chosen. */
  | 'changingPlan'
  /** The plan is created or loaded anew, by the page of "LOADING_PLAN_INFO". */
  | 'settingUp'
  /** Ending, changing or setting up the plan has failed. */
  | 'failed'
  /** The frame has nothing more to do: the person has left, or sees the finished plan. */
  | 'over';

export type Work = 'endingPlan' | 'changingPlan' | 'settingUp';

export interface IntakeState {
  phase: Phase;
  /** The step whose page shows. */
  step: IntakeFlowStep;
  /** The work that has failed. It's set only in the phase "failed". */
  failedWork?: Work;

  isEditingPlan: boolean;
  enhancePlan: boolean;
  /** The plan that ran at the beginning still does. Until it has ended, a new one can't be made. */
  hasOldPlan: boolean;
  isGoalChanged: boolean;
  isGenericPlan: boolean;
  /** Whether the page is gone. Work that has begun is then completed in the background. */
  isPageGone: boolean;
}

interface EventDetails {
  /** A page has finished its step. */
  finished: { input: IntakeFlowStepInput };
  /**
   * The question about ending the plan was closed. Unless the person has left at the same time,
   * that means yes.
   */
  endQuestionClosed: object;
  /** The person wants to correct an answer in the questionnaire. */
  answersReopened: object;
  workDone: object;
  workFailed: object;
  retried: object;
  /** The person wants to leave. */
  left: object;
  /** The page is gone, for whatever reason. */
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

/** Facts outside the intake's state that its rules need. */
export interface Facts {
  isPlanActive: boolean;
  /** Whether somebody has chosen how many workouts a week. */
  hasSelection: boolean;
}

export type IntakeChange = Change<IntakeState, Effect>;
export type IntakeRules = Rules<EventDetails, IntakeState, IntakeChange, [facts: Facts]>;
export type IntakeRule<Type extends keyof EventDetails> = Required<IntakeRules>[Type];

import { updateIsIntakeInProgress, updateLatestIntakeStep } from '#fitness-plan/actions';
import { pfpAnalyticsEventLogger } from '#fitness-plan/base';
import { doesUserHaveActivePlan } from '#fitness-plan/enrolment';
import { createPersonCheck } from '#platform/authentication';
import { createMachine } from '#platform/machine';
import { describeError } from '#platform/utilities';

import { PfpIntakeLog } from '../IntakeFlowContext';
import { cancelPlanDuringEditGoal } from '../pages/cancelPlanDuringEditGoal';
import { changeProgram } from '../set-up/changeProgram';
import { setUpPlan } from '../set-up/setUpPlan';
import { advance } from './advance';
import { createIntakeContext } from './createIntakeContext';
import { bringFormerAnswersBack, dropFormerAnswers } from './formerAnswers';
import type { Effect, IntakeEvent, IntakeState } from './vocabulary';

/** What an intake needs of its page. */
interface IntakePage {
  close: () => void;
  /** Replaces this page with the hub. */
  openHub: () => void;
}

async function endPlan(): Promise<boolean> {
  return !doesUserHaveActivePlan() || cancelPlanDuringEditGoal();
}

/**
 * Reports the intake's start and end. It lasts from the end of the introduction to the finished
 * plan, or until the person leaves.
 */
function tellStartOrEnd(before: IntakeState, { phase, step }: IntakeState): void {
  const hasBegun = before.step !== 'INTRO';
  if (!hasBegun && step !== 'INTRO' && phase !== 'over') {
    pfpAnalyticsEventLogger.logIntakeStartEvent();
  } else if (hasBegun && phase === 'over') {
    pfpAnalyticsEventLogger.logIntakeEndEvent(step === 'PLAN_INFO' ? 'SUCCESS' : 'CANCELLED');
  }
}

/**
 * Runs the state table of one intake, without drawing anything: keeps its state, and carries out
 * its effects.
 */
export function createIntake(
  opened: Pick<IntakeState, 'isEditingPlan' | 'enhancePlan'>,
  page: IntakePage,
) {
  const flow = createIntakeContext(() => states.value);

  async function changePlan(): Promise<boolean> {
    const { current: selection } = flow.dadeSelectionRef;
    const { current: info } = flow.questionnaireInfoRef;
    return !!selection && !!info && !!(await changeProgram(selection, info));
  }

  /** Sets the plan up without its page, in the same way as "LOADING_PLAN_INFO" does. */
  async function setUp(): Promise<IntakeEvent> {
    return (await setUpPlan(flow, states.value.hasOldPlan))
      ? { type: 'finished', input: { step: 'LOADING_PLAN_INFO' } }
      : { type: 'workFailed' };
  }

  async function perform(effect: Effect): Promise<IntakeEvent | void> {
    switch (effect.type) {
      case 'storeStep':
        return updateLatestIntakeStep(effect.step);
      case 'beginNewPlan':
        return updateIsIntakeInProgress(true);
      case 'forgetProgress':
        return updateLatestIntakeStep(null);
      case 'bringAnswersBack':
        return bringFormerAnswersBack();
      case 'dropFormerAnswers':
        return dropFormerAnswers();
      case 'endPlan':
        return { type: (await endPlan()) ? 'workDone' : 'workFailed' };
      case 'changePlan':
        return { type: (await changePlan()) ? 'workDone' : 'workFailed' };
      case 'setUpPlan':
        return setUp();
      case 'closePage':
        return page.close();
      case 'openHub':
        return page.openHub();
    }
  }

  const { states, dispatch } = createMachine<IntakeState, IntakeEvent, Effect>({
    initial: {
      ...opened,
      phase: 'page',
      step: 'INTRO',
      hasOldPlan: false,
      isGoalChanged: false,
      isGenericPlan: false,
      isPageGone: false,
    },
    advance: (before, event) =>
      advance(before, event, {
        isPlanActive: doesUserHaveActivePlan(),
        hasSelection: flow.dadeSelectionRef.current !== undefined,
      }),
    onChange(before, state, event) {
      PfpIntakeLog.debug(`${event.type}: ${before.step} --> ${state.step}, ${state.phase}`);
      tellStartOrEnd(before, state);
    },
    // If the person has changed, the effect's result is dropped.
    perform: (effect) => perform(effect).finally(createPersonCheck()),
    onFailure: (error, { type }) =>
      PfpIntakeLog.error(`The intake's step ${type} has failed: ${describeError(error)}`),
  });

  return { states, dispatch, flow };
}

import { filter, firstValueFrom } from 'rxjs';

import {
  getPfpDomain,
  getWobQuestDomain,
  RUserQuestionAnswer,
  RUserQuestionnaireAnswers,
} from '#fitness-plan';
import {
  getUserGoalFromPfpQuestionnaireState,
  initializeIsIntakeInProgress,
  updateIsIntakeInProgress,
  updateLatestIntakeStep,
} from '#fitness-plan/actions';
import { fgsClient, type IntakeFlowStep } from '#fitness-plan/base';
import { getPlanGoal } from '#fitness-plan/data';
import { doesUserHaveActivePlan } from '#fitness-plan/enrolment';
import { dadeCohortsClient, type EffortLevel } from '#fitness-plan/metrics';
import { saveAnswers } from '#fitness-plan/questionnaires';
import { PFPConsts, type OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { sleep } from '#platform/utilities';

import type { IntakeFlowStepInput } from '../getNextIntakeFlowStep';
import { createGenericSelection } from '../goals/planSelection';
import { setUpPlan } from '../set-up/setUpPlan';
import { createIntake } from './createIntake';

const WRITING_MS = 5;

interface Wish {
  goal?: OutcomeGoalTypeEnum;
  effort?: EffortLevel;
  /** The page to stop at, before it's finished. */
  until?: IntakeFlowStep;
}

/** Prepares what the pages need, and opens an intake that is completed without drawing it. */
export async function openIntake({ isEditingPlan = false, enhancePlan = false } = {}) {
  await Promise.all([fgsClient.getMajorPfpVersion(), initializeIsIntakeInProgress()]);
  const asked: string[] = [];
  const intake = createIntake(
    { isEditingPlan, enhancePlan },
    { close: () => asked.push('close'), openHub: () => asked.push('hub') },
  );
  const { states, dispatch, flow } = intake;

  async function answer(goal: OutcomeGoalTypeEnum): Promise<void> {
    const id = flow.questionnaireInfoRef.current?.questionnaireID ?? '';
    const questions = getWobQuestDomain().questionnaires.get(id)?.questions ?? [];
    const answers = RUserQuestionnaireAnswers({
      questionnaireId: id,
      questionnaireVersion: flow.questionnaireInfoRef.current?.questionnaireVersion,
      questionAnswers: questions.map((question) =>
        RUserQuestionAnswer({
          questionId: question.id,
          questionVersion: question.version,
          optionIds: question.id === 'goal' ? [goal] : [question.options.at(-1)?.id ?? ''],
        }),
      ),
    });
    await saveAnswers(answers, {
      stage: PFPConsts.WOB_CONFIG_STAGE,
      apiKey: PFPConsts.WOB_CONFIG_API_KEY,
    });
  }

  /** Finishes a page as a person without measurements would. */
  async function finish(step: IntakeFlowStep, wish: Wish): Promise<IntakeFlowStepInput> {
    // This gives the phone time to write, as nobody is faster than that.
    if (!step.startsWith('LOADING')) await sleep(WRITING_MS);
    switch (step) {
      case 'INTRO': {
        return { step, latestIntakeStep: await flow.initializeContext() };
      }
      case 'QUESTIONNAIRE': {
        await answer(wish.goal ?? 'GAIN_MUSCLE');
        const id = flow.questionnaireInfoRef.current?.questionnaireID ?? '';
        const isGoalChanged =
          !doesUserHaveActivePlan() ||
          getUserGoalFromPfpQuestionnaireState(id) !== getPlanGoal(getPfpDomain());
        return { step, isGoalChanged };
      }
      case 'LOADING_BENCHMARKS':
        return {
          step,
          benchmarkRecommendations: await flow.getOrFetchBenchmarkRecommendations(),
        };
      case 'PRE_BODY_SCAN':
      case 'PRE_MOVEMENT_ASSESSMENT':
        return { step, isGenericPlan: true };
      case 'WORKOUT_FREQUENCY_PICKER':
        flow.dadeSelectionRef.current = createGenericSelection(
          dadeCohortsClient.getGenericCohort(),
          wish.effort ?? 'medium',
        );
        return { step, isGenericPlan: true };
      case 'LOADING_PLAN_INFO':
        if (!(await setUpPlan(flow, states.value.hasOldPlan))) dispatch({ type: 'workFailed' });
        return { step };
      default:
        return { step };
    }
  }

  const finishShown = async (wish: Wish) =>
    dispatch({ type: 'finished', input: await finish(states.value.step, wish) });

  /** Finishes the pages that show, up to a failure or the end. */
  async function walk(wish: Wish = {}): Promise<string> {
    const shown: IntakeFlowStep[] = [];
    for (;;) {
      const { phase, step } = states.value;
      if (phase === 'endingPlan' || phase === 'changingPlan') {
        await firstValueFrom(states.pipe(filter((state) => state.phase !== phase)));
        continue;
      }
      if (phase === 'over' || phase === 'failed' || step === wish.until) break;
      if (phase === 'endQuestion') {
        dispatch({ type: 'endQuestionClosed' });
        continue;
      }
      shown.push(step);
      await finishShown(wish);
    }
    return shown.join(' ');
  }

  return {
    asked,
    dispatch,
    finishPage: () => finishShown({}),
    walk,
    state: () => states.value,
    /** The goal of the answers. */
    goal: flow.safeGetSelectedGoal,
    /** Does the same as the summary's button, except opening the hub. */
    end: () => Promise.all([updateIsIntakeInProgress(false), updateLatestIntakeStep(null)]),
  };
}

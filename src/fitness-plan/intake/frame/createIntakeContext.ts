import { isTooYoungForScans } from '#body-scan';
import { dispatch } from '#core/store';
import {
  getPfpDomain,
  getWobQuestDomain,
  RUserQuestionnaireAnswers,
  wobQuestActionCreators,
} from '#fitness-plan';
import { getUserGoalFromPfpQuestionnaireState, readLatestIntakeStep } from '#fitness-plan/actions';
import {
  formattedLocalTime,
  isCachedPfpVersionAtLeast,
  type IntakeFlowStep,
} from '#fitness-plan/base';
import {
  fetchBenchmarkRecommendationsByGoal,
  fetchPFPDataIfOutdated,
  fetchPlanOfAnotherPhone,
  getPlanGoal,
} from '#fitness-plan/data';
import { askForPlan } from '#fitness-plan/enrolment';
import { dadeHealthMetricClient, isMeasurementTooOld } from '#fitness-plan/metrics';
import { loadQuestionnaire } from '#fitness-plan/questionnaires';
import { healthRecClientInvoker, PFPConsts } from '#fitness-plan/service';

import type { IntakeFlow, QuestionnaireInfo } from '../IntakeFlowContext';
import type { ScanType } from '../pages/PromoPage';
import { createEarlyQuestion } from './createEarlyQuestion';
import { bringFormerAnswersBack, keepFormerAnswers } from './formerAnswers';
import type { IntakeState } from './vocabulary';

/** Loads the questionnaire with the person's answers, which include their goal. */
async function loadQuestions(): Promise<QuestionnaireInfo> {
  const { questionnaireID, questionnaireVersion } =
    await healthRecClientInvoker.getIntakeQuestionnaireID();
  if (!questionnaireVersion) throw new Error('The questionnaire has no version.');
  const id = { questionnaireId: questionnaireID, questionnaireVersion };
  const { answers } = await loadQuestionnaire({
    ...id,
    stage: PFPConsts.WOB_CONFIG_STAGE,
    apiKey: PFPConsts.WOB_CONFIG_API_KEY,
  });
  if (!answers) {
    // This notes that there are no answers. Otherwise the first question would wait until the
    // service has confirmed it again.
    const none = RUserQuestionnaireAnswers({ ...id, lastSync: formattedLocalTime() });
    dispatch(wobQuestActionCreators.setWobQuestUserAnswers(questionnaireID, none));
  }
  return { questionnaireID, questionnaireVersion };
}

/** Steps that need a measurement, from "BETA 2" on. */
const MEASURED_STEPS: readonly (IntakeFlowStep | null)[] = [
  'BENCHMARK_RESULTS_PAGE',
  'WORKOUT_FREQUENCY_PICKER',
  'LOADING_PLAN_INFO',
];

const findRecentResult = (scanType: ScanType): Promise<object | null> =>
  scanType === 'movement'
    ? dadeHealthMetricClient.getLatestMovementScoreFromLastTwoWeeks()
    : dadeHealthMetricClient.getLatestVbcScanFromLastTwoWeeks();

/** Creates what the pages of one intake share. */
export function createIntakeContext(getIntake: () => IntakeState): IntakeFlow {
  const questionnaireInfoRef: IntakeFlow['questionnaireInfoRef'] = { current: undefined };
  const datesByGoal = createEarlyQuestion(fetchBenchmarkRecommendationsByGoal);
  const recentResults = createEarlyQuestion(findRecentResult);

  function safeGetSelectedGoal() {
    // When a plan gets a target, its goal stays and isn't asked for again.
    const planGoal = getIntake().enhancePlan ? getPlanGoal(getPfpDomain()) : undefined;
    if (planGoal) return planGoal;
    const id = questionnaireInfoRef.current?.questionnaireID;
    return id === undefined ? 'NO_GOAL' : getUserGoalFromPfpQuestionnaireState(id);
  }

  return {
    questionnaireInfoRef,
    dadeSelectionRef: { current: undefined },
    safeGetSelectedGoal,
    lookAhead(goal) {
      datesByGoal.askEarly(goal);
      // A heart rate has no page that needs data.
      if (goal === 'CARDIO_OVERALL') return;
      recentResults.askEarly(goal === 'MOVE_BETTER' ? 'movement' : 'body_scan');
      // This loads the person's age, so that it's known later.
      void isTooYoungForScans();
    },
    // The dates in the store belong to the running plan, which may have another goal.
    getOrFetchBenchmarkRecommendations: () => datesByGoal.ask(safeGetSelectedGoal()),
    findRecentResult: recentResults.ask,

    async initializeContext() {
      const latestStep = await readLatestIntakeStep();
      // The questions load while the plan does, as both take a while. A failure is handled where
      // they're needed.
      const questions = loadQuestions();
      questions.catch(() => {});
      // Another phone may have begun a plan a moment ago, and then all answers would be in vain.
      await fetchPlanOfAnotherPhone();
      await fetchPFPDataIfOutdated();
      const plan = await askForPlan();
      if (plan === 'failed') throw new Error("Nobody can tell whether there's a plan.");
      const { isEditingPlan, enhancePlan } = getIntake();
      // There is a plan already, so the intake ends here.
      if (plan === 'active' && !isEditingPlan && !enhancePlan) return latestStep;

      const info = await questions;
      if (plan === 'active') {
        // An earlier intake may have changed the answers and ended without a network, or with the
        // application.
        await bringFormerAnswersBack();
        const answers = getWobQuestDomain().userAnswers.get(info.questionnaireID);
        if (isEditingPlan && answers?.questionAnswers.length) await keepFormerAnswers(answers);
      }
      questionnaireInfoRef.current = info;

      const isMeasured = isCachedPfpVersionAtLeast('BETA 2') && MEASURED_STEPS.includes(latestStep);
      return isMeasured && (await isMeasurementTooOld(safeGetSelectedGoal()))
        ? 'LOADING_BENCHMARKS'
        : latestStep;
    },
  };
}

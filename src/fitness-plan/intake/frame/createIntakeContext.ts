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

/** The person's answers come with it, and so does their goal. */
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
    // Or the first question would wait until the service has said so again.
    const none = RUserQuestionnaireAnswers({ ...id, lastSync: formattedLocalTime() });
    dispatch(wobQuestActionCreators.setWobQuestUserAnswers(questionnaireID, none));
  }
  return { questionnaireID, questionnaireVersion };
}

/** From "BETA 2" on, what these show and choose begins with a measurement. */
const MEASURED_STEPS: readonly (IntakeFlowStep | null)[] = [
  'BENCHMARK_RESULTS_PAGE',
  'WORKOUT_FREQUENCY_PICKER',
  'LOADING_PLAN_INFO',
];

const findRecentResult = (scanType: ScanType): Promise<object | null> =>
  scanType === 'movement'
    ? dadeHealthMetricClient.getLatestMovementScoreFromLastTwoWeeks()
    : dadeHealthMetricClient.getLatestVbcScanFromLastTwoWeeks();

/** What the pages of one intake share. */
export function createIntakeContext(getIntake: () => IntakeState): IntakeFlow {
  const questionnaireInfoRef: IntakeFlow['questionnaireInfoRef'] = { current: undefined };
  const datesByGoal = createEarlyQuestion(fetchBenchmarkRecommendationsByGoal);
  const recentResults = createEarlyQuestion(findRecentResult);

  function safeGetSelectedGoal() {
    // It isn't asked for again.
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
      // A heart rate needs no page of its own.
      if (goal === 'CARDIO_OVERALL') return;
      recentResults.askEarly(goal === 'MOVE_BETTER' ? 'movement' : 'body_scan');
      // The phone knows it from then on.
      void isTooYoungForScans();
    },
    // Those in the store belong to the running plan, which may have another goal.
    getOrFetchBenchmarkRecommendations: () => datesByGoal.ask(safeGetSelectedGoal()),
    findRecentResult: recentResults.ask,

    async initializeContext() {
      const latestStep = await readLatestIntakeStep();
      // Beside the plan, as they take two answers. Where they're needed, a failure counts.
      const questions = loadQuestions();
      questions.catch(() => {});
      // It may have begun a moment ago, and then all answers would be in vain.
      await fetchPlanOfAnotherPhone();
      await fetchPFPDataIfOutdated();
      const plan = await askForPlan();
      if (plan === 'failed') throw new Error("Nobody can tell whether there's a plan.");
      const { isEditingPlan, enhancePlan } = getIntake();
      // Then the intake ends where it begins.
      if (plan === 'active' && !isEditingPlan && !enhancePlan) return latestStep;

      const info = await questions;
      if (plan === 'active') {
        // An earlier change was left without a network, or by the end of the application.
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

import type { ComponentType } from 'react';

import type { IntakeFlowStep } from '#fitness-plan/base';

import type { IntakeState } from './frame/vocabulary';
import { IntakeDadeResults } from './goals/IntakeDadeResults';
import { WorkoutFrequencyPicker } from './goals/WorkoutFrequencyPicker';
import type { IntakePageProps } from './IntakeFlowContext';
import { IntakePreBodyScan } from './measuring/IntakePreBodyScan';
import { IntakePreMovementAssessment } from './measuring/IntakePreMovementAssessment';
import { LoadingBenchmarkScreen } from './measuring/LoadingBenchmarkScreen';
import { IntakeIntroPage } from './pages/IntakeIntroPage';
import { IntakeQuestionnaireEndPage } from './pages/IntakeQuestionnaireEndPage';
import { IntakeQuestionnairePage } from './pages/IntakeQuestionnairePage';
import { IntakeRestingHeartRateEducation } from './pages/IntakeRestingHeartRateEducation';
import { IntakeSummaryPage } from './pages/summary/IntakeSummaryPage';
import { LoadingPlanInfoScreen } from './set-up/LoadingPlanInfoScreen';

interface IntakeStepPageProps extends IntakePageProps {
  intake: IntakeState;
  /** Called when the plan can't be set up. */
  onError: () => void;
}

const PAGES: Readonly<Record<IntakeFlowStep, ComponentType<IntakeStepPageProps>>> = {
  INTRO: IntakeIntroPage,
  QUESTIONNAIRE: IntakeQuestionnairePage,
  QUESTIONNAIRE_END_PAGE: IntakeQuestionnaireEndPage,
  LOADING_BENCHMARKS: LoadingBenchmarkScreen,
  RESTING_HEART_RATE_EDUCATION: IntakeRestingHeartRateEducation,
  PRE_MOVEMENT_ASSESSMENT: IntakePreMovementAssessment,
  PRE_BODY_SCAN: IntakePreBodyScan,
  BENCHMARK_RESULTS_PAGE: IntakeDadeResults,
  WORKOUT_FREQUENCY_PICKER: ({ intake, ...props }) => (
    <WorkoutFrequencyPicker
      {...props}
      isGenericPlan={intake.isGenericPlan}
      // A plan with another goal or a target is a new one.
      isEditingPlan={intake.isEditingPlan && !intake.isGoalChanged}
    />
  ),
  LOADING_PLAN_INFO: ({ intake, ...props }) => (
    <LoadingPlanInfoScreen {...props} isEditingExistingPlan={intake.hasOldPlan} />
  ),
  PLAN_INFO: IntakeSummaryPage,
};

/** Shows the page of the intake's present step. */
export function IntakeStepPage(props: IntakeStepPageProps) {
  const Page = PAGES[props.intake.step];
  return <Page {...props} />;
}

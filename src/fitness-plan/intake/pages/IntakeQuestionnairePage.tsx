import { useState } from 'react';

import { getPfpDomain, type RUserQuestionnaireAnswers } from '#fitness-plan';
import { getUserGoalFromPfpQuestionnaireState } from '#fitness-plan/actions';
import { getPlanGoal } from '#fitness-plan/data';
import { doesUserHaveActivePlan } from '#fitness-plan/enrolment';
import { QuestionnaireView } from '#fitness-plan/questionnaires';
import { PFPConsts, type OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { perfComponentAnalysis } from '#platform/metrics';

import { getNextIntakeFlowStep } from '../getNextIntakeFlowStep';
import { useIntakeFlow, type IntakePageProps } from '../IntakeFlowContext';
import { IntakeErrorPage } from './IntakeErrorPage';

interface PfpIntakeQuestionnaireProps {
  questionnaireId: string;
  questionnaireVersion: string;
  onSend: (answers: RUserQuestionnaireAnswers) => void;
  /** Called when the service has the answers. */
  onQuestionnaireComplete: () => void;
  onQuestionnaireCancel: () => void;
}

const PfpIntakeQuestionnaire = perfComponentAnalysis('PfpIntakeQuestionnaire')(
  (props: PfpIntakeQuestionnaireProps) => (
    <QuestionnaireView
      questionnaireId={props.questionnaireId}
      questionnaireVersion={props.questionnaireVersion}
      stage={PFPConsts.WOB_CONFIG_STAGE}
      apiKey={PFPConsts.WOB_CONFIG_API_KEY}
      onSend={props.onSend}
      onComplete={props.onQuestionnaireComplete}
      onCancel={props.onQuestionnaireCancel}
    />
  ),
);

/**
 * Whether the answers name another goal than the running plan has. A plan that has ended doesn't
 * count.
 */
const isGoalChanged = (goal: OutcomeGoalTypeEnum): boolean =>
  !doesUserHaveActivePlan() || goal !== getPlanGoal(getPfpDomain());

const finish = (goal: OutcomeGoalTypeEnum) =>
  ({ step: 'QUESTIONNAIRE', isGoalChanged: isGoalChanged(goal) }) as const;

/** Asks for the goal, and for what else decides the workouts. */
export function IntakeQuestionnairePage({ updateIntakeStep, abortIntakeFlow }: IntakePageProps) {
  const { questionnaireInfoRef, initializeContext, lookAhead } = useIntakeFlow();
  // oxlint-disable-next-line react/refs -- It is known before this page shows, and doesn't change.
  const [info, setInfo] = useState(() => questionnaireInfoRef.current);

  if (!info) {
    const tryAgain = () =>
      void initializeContext().then(
        () => setInfo(questionnaireInfoRef.current),
        // If this fails again, the error page stays.
        () => {},
      );
    return <IntakeErrorPage onTryAgain={tryAgain} onClose={abortIntakeFlow} />;
  }
  const { questionnaireID } = info;
  return (
    <PfpIntakeQuestionnaire
      questionnaireId={questionnaireID}
      questionnaireVersion={info.questionnaireVersion}
      onSend={(answers) => {
        const goal = getUserGoalFromPfpQuestionnaireState(questionnaireID, answers);
        if (getNextIntakeFlowStep(finish(goal)) === 'LOADING_BENCHMARKS') lookAhead(goal);
      }}
      onQuestionnaireCancel={abortIntakeFlow}
      onQuestionnaireComplete={() =>
        updateIntakeStep(finish(getUserGoalFromPfpQuestionnaireState(questionnaireID)))
      }
    />
  );
}

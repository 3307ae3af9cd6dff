import { useState } from 'react';

import { getPfpDomain } from '#fitness-plan';
import { getUserGoalFromPfpQuestionnaireState } from '#fitness-plan/actions';
import { doesUserHaveActivePlan, getPlanGoal } from '#fitness-plan/data';
import { QuestionnaireView } from '#fitness-plan/questionnaires';
import { PFPConsts } from '#fitness-plan/service';
import { perfComponentAnalysis } from '#platform/metrics';

import { useIntakeFlow, type IntakePageProps } from '../IntakeFlowContext';
import { IntakeErrorPage } from './IntakeErrorPage';

interface PfpIntakeQuestionnaireProps {
  questionnaireId: string;
  questionnaireVersion: string;
  /** The service has the answers. */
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
      onComplete={props.onQuestionnaireComplete}
      onCancel={props.onQuestionnaireCancel}
    />
  ),
);

/** Whether the answers ask for another plan than the one that runs. A plan that has ended is none. */
const isGoalChanged = (questionnaireId: string): boolean =>
  !doesUserHaveActivePlan() ||
  getUserGoalFromPfpQuestionnaireState(questionnaireId) !== getPlanGoal(getPfpDomain());

/** Asks for the goal, and for what the workouts go by. */
export function IntakeQuestionnairePage({ updateIntakeStep, abortIntakeFlow }: IntakePageProps) {
  const { questionnaireInfoRef, initializeContext } = useIntakeFlow();
  // oxlint-disable-next-line react/refs -- It is known before this page shows, and doesn't change.
  const [info, setInfo] = useState(() => questionnaireInfoRef.current);

  if (!info) {
    const tryAgain = () =>
      void initializeContext().then(
        () => setInfo(questionnaireInfoRef.current),
        // The error stays.
        () => {},
      );
    return <IntakeErrorPage onTryAgain={tryAgain} onClose={abortIntakeFlow} />;
  }
  return (
    <PfpIntakeQuestionnaire
      questionnaireId={info.questionnaireID}
      questionnaireVersion={info.questionnaireVersion}
      onQuestionnaireCancel={abortIntakeFlow}
      onQuestionnaireComplete={() =>
        updateIntakeStep({
          step: 'QUESTIONNAIRE',
          isGoalChanged: isGoalChanged(info.questionnaireID),
        })
      }
    />
  );
}

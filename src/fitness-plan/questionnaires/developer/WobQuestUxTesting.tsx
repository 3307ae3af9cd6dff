import { useState } from 'react';

import { back, navigate } from '#core/navigation';
import { healthRecClientInvoker, PFPConsts } from '#fitness-plan/service';
import { describeError } from '#platform/utilities';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

import type { QuestionnaireSource } from '../flow/storedQuestionnaires';
import { OobeQuestionnairePage } from '../onboarding/OobeQuestionnairePage';
import { QuestionnaireView } from '../QuestionnaireView';
import { wobQuestionnaireConfig } from '../wobQuestionnaireConfig';

async function findPlanQuestionnaire(): Promise<QuestionnaireSource> {
  const { questionnaireID, questionnaireVersion = '' } =
    await healthRecClientInvoker.getIntakeQuestionnaireID();
  return {
    questionnaireId: questionnaireID,
    questionnaireVersion,
    stage: PFPConsts.WOB_CONFIG_STAGE,
    apiKey: PFPConsts.WOB_CONFIG_API_KEY,
  };
}

function show(Questionnaire: typeof QuestionnaireView, source: QuestionnaireSource): void {
  const PageComponent = () => <Questionnaire {...source} onComplete={back} onCancel={back} />;
  navigate('WobPageWithProps', { PageComponent });
}

/** Opens each questionnaire as its feature does. */
export default function WobQuestUxTesting() {
  const [failure, setFailure] = useState('');

  return (
    <RivuzeDeveloperPage title="Questionnaires">
      <RivuzeDefaultButton
        title="Fitness plan"
        onPress={() => {
          findPlanQuestionnaire().then(
            (source) => show(QuestionnaireView, source),
            (error: unknown) => setFailure(describeError(error)),
          );
        }}
      />
      <RivuzeDefaultButton
        title="Wellness, in onboarding"
        onPress={() => show(OobeQuestionnairePage, wobQuestionnaireConfig())}
      />
      <RivuzeDefaultButton
        title="Wellness, in settings"
        onPress={() => navigate('WobQuestOobeSettingsPage')}
      />
      {!!failure && <RivuzeText role="alert">{failure}</RivuzeText>}
    </RivuzeDeveloperPage>
  );
}

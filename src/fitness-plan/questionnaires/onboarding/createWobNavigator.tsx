import type { ComponentType } from 'react';

import { createWorkflowNavigator } from '#onboarding/progress';
import { createLogger } from '#platform/utilities';

import { wobQuestionnaireConfig } from '../wobQuestionnaireConfig';
import { OobeQuestionnairePage } from './OobeQuestionnairePage';

const WobLog = createLogger('WobQuest');

export function createWobNavigator(onComplete: () => void): ComponentType {
  const config = wobQuestionnaireConfig();

  return createWorkflowNavigator({
    page1: {
      screen: () => (
        <OobeQuestionnairePage
          {...config}
          onQuestionAnswered={() => WobLog.info('WOB question answered in OOBE')}
          onComplete={() => {
            WobLog.info('Completed WOB OOBE workflow');
            onComplete();
          }}
          // This doesn't go on with the onboarding: only the questionnaire's end does.
          onCancel={() => WobLog.info('Canceled WOB OOBE workflow')}
        />
      ),
    },
  });
}

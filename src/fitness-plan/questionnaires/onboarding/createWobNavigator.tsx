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
          // The set-up goes on from here only by its end.
          onCancel={() => WobLog.info('Canceled WOB OOBE workflow')}
        />
      ),
    },
  });
}

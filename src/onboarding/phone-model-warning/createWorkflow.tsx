import { navigate } from '#core/navigation';
import {
  createWorkflowNavigator,
  WorkflowName,
  type OobeWorkflowFactory,
} from '#onboarding/progress';

import { PhoneModelWarningPage } from './PhoneModelWarningPage';
import { PhoneModelWarningSupportPage } from './PhoneModelWarningSupportPage';

declare module '#core/navigation' {
  interface PageParams {
    PhoneModelWarning: undefined;
    PhoneModelWarningSupport: undefined;
  }
}

const name = WorkflowName.phoneModelWarning;

export const createWorkflow: OobeWorkflowFactory = ({ onComplete }) => ({
  name,
  getNavigator: () =>
    createWorkflowNavigator({
      PhoneModelWarning: {
        screen: () => (
          <PhoneModelWarningPage
            onComplete={() => onComplete(name, {})}
            onContactCS={() => navigate('PhoneModelWarningSupport')}
          />
        ),
      },
      PhoneModelWarningSupport: { screen: PhoneModelWarningSupportPage },
    }),
});

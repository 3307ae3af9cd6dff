import {
  createObtainer,
  createTransition,
  createWorkflowNavigator,
  WorkflowName,
  type OobeWorkflowFactory,
} from '#onboarding/progress';

import { DeviceDisambiguationPage } from './choice/DeviceDisambiguationPage';
import { DisclaimerPage } from './disclaimer/DisclaimerPage';
import { StartPage } from './StartPage';

declare module '#core/navigation' {
  interface PageParams {
    Disclaimer: undefined;
    DeviceDisambiguationPage: undefined;
  }
}

const name = WorkflowName.deviceSelection;

export const createWorkflow: OobeWorkflowFactory = ({ onComplete }) => {
  const transitions = createTransition(name, onComplete);

  return {
    name,
    transitions,
    obtainer: createObtainer(),
    getNavigator: () =>
      createWorkflowNavigator({
        Start: { screen: StartPage },
        Disclaimer: { screen: DisclaimerPage },
        DeviceDisambiguationPage: {
          screen: () => <DeviceDisambiguationPage transitions={transitions} />,
        },
      }),
  };
};

import {
  EnableBluetoothPage,
  EnableBluetoothPermissionsView,
  EnableLocationView,
  PairingTutorialPage,
} from '#onboarding/pairing-help';
import {
  createWorkflowNavigator,
  withMediator,
  WorkflowName,
  type OobeWorkflowFactory,
} from '#onboarding/progress';

import { PairingViewWrapper } from './page/PairingViewWrapper';
import { createPairingWorkflowMediator } from './workflow/PairingWorkflowMediator';
import { PairingWorkflowStart } from './workflow/PairingWorkflowStart';

export const createWorkflow: OobeWorkflowFactory = ({ onComplete }) => {
  const mediator = createPairingWorkflowMediator(() => onComplete(WorkflowName.pairing, {}));
  const navigator = createWorkflowNavigator(
    withMediator(mediator, {
      PairingWorkflowStart,
      Pairing: PairingViewWrapper,
      EnableBluetooth: EnableBluetoothPage,
      EnableLocation: EnableLocationView,
      EnableBluetoothPermissions: EnableBluetoothPermissionsView,
      PairingTutorial: PairingTutorialPage,
    }),
  );
  return { name: WorkflowName.pairing, getNavigator: () => navigator };
};

import {
  createWorkflowNavigator,
  withMediator,
  WorkflowName,
  type OobeWorkflowFactory,
} from '#onboarding/progress';

import { BatteryNotificationView } from './BatteryNotificationView';
import { createPermissionRequestWorkflowMediator } from './PermissionRequestWorkflowMediator';
import { StartPage } from './StartPage';

export const createWorkflow: OobeWorkflowFactory = ({ onComplete }) => {
  const mediator = createPermissionRequestWorkflowMediator(onComplete);
  const Navigator = createWorkflowNavigator(
    withMediator(mediator, { Start: StartPage, BatteryNotification: BatteryNotificationView }),
  );
  return { name: WorkflowName.permissionRequest, getNavigator: () => Navigator };
};

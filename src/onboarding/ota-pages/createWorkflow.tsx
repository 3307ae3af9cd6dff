import {
  createWorkflowNavigator,
  WorkflowName,
  type OobeWorkflowFactory,
} from '#onboarding/progress';

import { OtaCheckView } from './OtaCheckView';
import { otaWorkflowPageTracker } from './telemetry';

const name = WorkflowName.ota;

const OtaCheckPage = otaWorkflowPageTracker('oobe_ota_check')(OtaCheckView);

export const createWorkflow: OobeWorkflowFactory = ({ onComplete }) => ({
  name,
  getNavigator: () =>
    createWorkflowNavigator({
      OtaCheck: { screen: () => <OtaCheckPage onComplete={() => onComplete(name, {})} /> },
    }),
});

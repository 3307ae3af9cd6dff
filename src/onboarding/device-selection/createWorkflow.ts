import { createPlaceholderWorkflow } from '#onboarding/frame';
import { setChosenDeviceName, WorkflowName } from '#onboarding/progress';

export const createWorkflow = createPlaceholderWorkflow(
  WorkflowName.deviceSelection,
  'Device selection',
  () => setChosenDeviceName('rossel'),
);

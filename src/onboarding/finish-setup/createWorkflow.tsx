/*
 * Defines the workflow that finishes onboarding, with one page for sending the profile and one for
 * the end.
 */
import {
  createWorkflowNavigator,
  WorkflowName,
  type OobeWorkflowFactory,
} from '#onboarding/progress';

import { OobeEndPage } from './end/OobeEndPage';
import { SendProfileDataView } from './sending/SendProfileDataView';

declare module '#core/navigation' {
  interface PageParams {
    SendProfileData: undefined;
    oobeEnd: undefined;
  }
}

const name = WorkflowName.finishSetup;

export const createWorkflow: OobeWorkflowFactory = ({ onComplete }) => ({
  name,
  // Only the end page is handed a callback for completion. It reports this workflow's name with an
  // empty result.
  getNavigator: () =>
    createWorkflowNavigator({
      SendProfileData: { screen: SendProfileDataView },
      oobeEnd: { screen: () => <OobeEndPage onComplete={() => onComplete(name, {})} /> },
    }),
});

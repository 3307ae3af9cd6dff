/*
 * Assembles the education workflow. The initial view replaces itself with the first page that
 * suits the band, the pages lead on to each other by name, and the last page of either path
 * completes the workflow.
 */
import {
  createWorkflowNavigator,
  WorkflowName,
  type OobeWorkflowFactory,
} from '#onboarding/progress';

import { completeEducationWorkflow } from './educationFlag';
import {
  BandDisConnectedEduPage,
  KeepConnectedEduPage,
  NightModeEduPage,
  UnpairEduPage,
} from './educationPages';
import { InitialViewWithStatum } from './InitialViewWithStatum';

/**
 * Adds the pages to the navigation's own type, so their names are known to it. None of them takes
 * parameters.
 */
declare module '#core/navigation' {
  interface PageParams {
    KeepConnectedEduPage: undefined;
    UnpairEduPage: undefined;
    BandDisConnectedEduPage: undefined;
    NightModeEduPage: undefined;
  }
}

const name = WorkflowName.education;

export const createWorkflow: OobeWorkflowFactory = ({ onComplete }) => {
  // Used directly where there was nothing to read, so the education isn't marked as visited.
  const complete = () => onComplete(name, {});

  function completeAsRead() {
    // This only starts the write. Completing doesn't depend on whether it succeeds.
    completeEducationWorkflow();
    complete();
  }

  return {
    name,
    getNavigator: () =>
      createWorkflowNavigator({
        InitialView: { screen: () => <InitialViewWithStatum onComplete={complete} /> },
        KeepConnectedEduPage: { screen: KeepConnectedEduPage },
        UnpairEduPage: { screen: UnpairEduPage },
        BandDisConnectedEduPage: {
          screen: () => <BandDisConnectedEduPage onComplete={completeAsRead} />,
        },
        NightModeEduPage: { screen: () => <NightModeEduPage onComplete={completeAsRead} /> },
      }),
  };
};

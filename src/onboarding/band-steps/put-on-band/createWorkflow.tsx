/*
 * Assembles the put-on workflow from two pages. The wrist selection opens the explanation by its
 * page name, and only the explanation completes the workflow.
 */
import {
  createWorkflowNavigator,
  restoreAloneIfLastVisited,
  WorkflowName,
  type OobeWorkflowFactory,
} from '#onboarding/progress';

import { WristEducationView } from './WristEducationView';
import { WristSelectionView } from './WristSelectionView';

/**
 * Makes both page names known to the navigation's types. Neither takes parameters, as the wrist
 * travels through the store.
 */
declare module '#core/navigation' {
  interface PageParams {
    WristSelection: undefined;
    WristEducation: undefined;
  }
}

const name = WorkflowName.putOnBand;

export const createWorkflow: OobeWorkflowFactory = ({ onComplete }) => ({
  name,
  getNavigator: () =>
    createWorkflowNavigator({
      WristSelection: { screen: WristSelectionView },
      WristEducation: {
        screen: () => <WristEducationView onComplete={() => onComplete(name, {})} />,
      },
    }),
});

export const putOnBandRestoreSettings = [restoreAloneIfLastVisited(name)];

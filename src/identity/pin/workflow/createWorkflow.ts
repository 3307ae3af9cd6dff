/*
 * Defines the PIN workflow. Its navigator is only imported once it's shown, and completion is
 * reported with the workflow's name and an empty object.
 */
import { loadWhenShown } from '#core/manifest';
import type { OobeWorkflowFactory } from '#onboarding/progress';

import { WORKFLOW_NAME } from '../constants';

export const createWorkflow: OobeWorkflowFactory = ({ onComplete }) => ({
  name: WORKFLOW_NAME,
  getNavigator: () =>
    loadWhenShown(async () => {
      const { createPinNavigator } = await import('./createPinNavigator');
      return { default: createPinNavigator(() => onComplete(WORKFLOW_NAME, {})) };
    }),
});

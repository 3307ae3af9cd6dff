import { navigate } from '#core/navigation';
import {
  logFailure,
  WorkflowName,
  type OobeWorkflowMediator,
  type OobeWorkflowOptions,
} from '#onboarding/progress';
import { executeWithTimeout } from '#platform/utilities';

import { shouldShowBatteryNotificationPage } from './notificationPermission';

declare module '#core/navigation' {
  interface PageParams {
    BatteryNotification: undefined;
  }
}

type Page = 'Start' | 'BatteryNotification';

export interface StepData {
  key?: Page;
  accepted?: boolean;
}

const shouldClearBackStack = (data?: StepData) => data?.key === 'Start' || data?.accepted === true;

/** The start page has no button, and the permission is optional: in doubt it isn't asked for. */
async function shouldAsk(): Promise<boolean> {
  const answer = executeWithTimeout(shouldShowBatteryNotificationPage);
  return (await answer.catch(logFailure('Reading the permission for notifications'))) === true;
}

export function createPermissionRequestWorkflowMediator(
  onWorkflowComplete: OobeWorkflowOptions['onComplete'],
): OobeWorkflowMediator<Page, StepData> {
  return {
    async send(page, event, data) {
      if (event !== 'onStepComplete') return;

      if (page === 'Start' && (await shouldAsk())) {
        navigate('BatteryNotification', undefined, {
          shouldClearBackstack: shouldClearBackStack(data),
        });
      } else {
        onWorkflowComplete(WorkflowName.permissionRequest);
      }
    },
  };
}

import { navigate } from '#core/navigation';
import {
  logFailure,
  WorkflowName,
  type OobeWorkflowMediator,
  type OobeWorkflowOptions,
} from '#onboarding/progress';
import { executeWithTimeout } from '#platform/utilities';

import { letAndroidAsk, shouldShowBatteryNotificationPage } from './notificationPermission';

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

/**
 * Whether to ask for the permission. If that can't be found out, it's skipped: it's optional, and
 * the start page has no button.
 */
async function shouldAsk(): Promise<boolean> {
  const answer = executeWithTimeout(shouldShowBatteryNotificationPage);
  return (await answer.catch(logFailure('Reading the permission for notifications'))) === true;
}

/** Waits for Android's question. Any answer goes on, and so does one that got lost. */
async function askOnAndroid(): Promise<void> {
  await executeWithTimeout(letAndroidAsk).catch(logFailure('Asking to show notifications'));
}

export function createPermissionRequestWorkflowMediator(
  onWorkflowComplete: OobeWorkflowOptions['onComplete'],
): OobeWorkflowMediator<Page, StepData> {
  return {
    async send(page, event, data) {
      if (event !== 'onStepComplete') return;
      if (page === 'Start') await askOnAndroid();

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

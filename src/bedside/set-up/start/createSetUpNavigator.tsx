import { useEffect, type ComponentType } from 'react';

import type { PageTable } from '#core/manifest';
import { usePageHandle } from '#core/navigation';
import {
  createWorkflowNavigator,
  logFailure,
  setLastVisitedOOBEWorkflowName,
  WorkflowName,
} from '#onboarding/progress';

import { forgetFirstAlarm } from '../first-alarm/firstAlarm';
import { beginSetUp } from '../flow/setUpFlow';

/** Creates the first set-up as a step of onboarding. It opens on the first of the pages. */
export function createSetUpNavigator(pages: PageTable, onComplete: () => void): ComponentType {
  const Pages = createWorkflowNavigator(pages);

  async function complete() {
    // This is stored first. Otherwise, a restart before the next step would begin the set-up anew,
    // and find no device.
    await setLastVisitedOOBEWorkflowName(WorkflowName.permissionRequest).catch(
      logFailure('Noting the end of the set-up'),
    );
    onComplete();
    await forgetFirstAlarm();
  }

  return function SetUpNavigator() {
    const step = usePageHandle();

    useEffect(() => {
      beginSetUp({
        onComplete: complete,
        onLeave() {
          // After a restart, there is no page beneath.
          if (step.canGoBack('OobeStartPage')) step.goBack();
          else step.replace(WorkflowName.deviceSelection);
        },
      });
    }, [step]);

    return <Pages />;
  };
}

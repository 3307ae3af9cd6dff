import type { StagedUserProfile } from '#core/store';
import { deviceSelectionRestoreSettings } from '#onboarding/device-selection';
import { finishSetupRestoreSettings } from '#onboarding/finish-setup';
import { permissionRequestRestoreSettings } from '#onboarding/permission-request';
import { generateProfileRestoreSettings, personRestoreSettings } from '#onboarding/personalization';
import { phoneModelWarningRestoreSettings } from '#onboarding/phone-model-warning';
import {
  hasSetupWorkflow,
  restoreAloneIfLastVisited,
  WorkflowName,
  type PageRestoreSetting,
} from '#onboarding/progress';
import { privacyRestoreSettings } from '#onboarding/verification';

import { generateDeviceSpecificWorkflowRestoreSettings } from './deviceRestoreSettings';

async function walk(settings: readonly PageRestoreSetting[]): Promise<string[]> {
  let pageKeys: string[] = [];
  for (const setting of settings) {
    const action = await setting.createPageRestoreAction();
    if (action.type === 'Nothing') continue;

    if (action.type === 'Push') pageKeys.push(action.pageKey);
    if (action.type === 'Replace') pageKeys = [action.pageKey];
    if (action.shouldStop) break;
  }
  return pageKeys;
}

function objectivesRestoreSettings(): PageRestoreSetting[] {
  const name = WorkflowName.wellnessObjectives;
  return hasSetupWorkflow(name) ? [restoreAloneIfLastVisited(name)] : [];
}

/** The routes of the restored onboarding stack. The last one is shown. */
export async function restoreOobeStack(profile?: StagedUserProfile): Promise<string[]> {
  return walk([
    ...phoneModelWarningRestoreSettings,
    ...personRestoreSettings,
    ...(await generateProfileRestoreSettings(profile)),
    ...privacyRestoreSettings,
    ...deviceSelectionRestoreSettings,
    ...(await generateDeviceSpecificWorkflowRestoreSettings()),
    ...permissionRequestRestoreSettings,
    ...objectivesRestoreSettings(),
    ...finishSetupRestoreSettings,
  ]);
}

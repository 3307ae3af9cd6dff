import type { ComponentType } from 'react';

import { getManifests } from '#core/manifest';
import { navigateTopLevel } from '#core/navigation';
import { getTopLevelRouteName } from '#home/device-onboarding';
import { forgetOobeRun, logFailure } from '#onboarding/progress';
import { executeWithTimeout } from '#platform/utilities';

import { createOOBEStartPage } from './createOOBEStartPage';

/** The tab bar mounts anew, also after a second onboarding, and that tells the lifecycle. */
async function finish(): Promise<void> {
  await executeWithTimeout(forgetOobeRun).catch(logFailure('Forgetting the finished run'));
  navigateTopLevel(await getTopLevelRouteName());
}

/** The onboarding page, over the workflows of all domains. */
export function createOOBEWorkflow(): ComponentType {
  return createOOBEStartPage(getManifests(), finish);
}

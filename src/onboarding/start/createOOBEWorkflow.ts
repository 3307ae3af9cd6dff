import type { ComponentType } from 'react';

import { getManifests } from '#core/manifest';
import { navigateTopLevel } from '#core/navigation';
import { getTopLevelRouteName } from '#home/device-onboarding';
import { forgetOobeRun, logFailure } from '#onboarding/progress';
import { executeWithTimeout } from '#platform/utilities';

import { createOOBEStartPage } from './createOOBEStartPage';

/**
 * Leaves onboarding. This mounts the tab bar again, even after a second onboarding, which starts
 * the lifecycle's main experience.
 */
async function finish(): Promise<void> {
  await executeWithTimeout(forgetOobeRun).catch(logFailure('Forgetting the finished run'));
  navigateTopLevel(await getTopLevelRouteName());
}

/** Creates the onboarding page with the workflows of all domains. */
export function createOOBEWorkflow(): ComponentType {
  return createOOBEStartPage(getManifests(), finish);
}

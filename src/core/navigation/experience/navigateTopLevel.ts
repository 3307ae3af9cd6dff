import { CommonActions, StackActions } from '@react-navigation/native';

import { Log } from '#platform/utilities';

import { navigateByName } from '../service/navigate';
import {
  containerInFront,
  dispatchAndAwaitDrawing,
  dispatchOn,
  getLegacyTree,
  stateOf,
  uncoverLegacyTree,
  whenNavigable,
} from '../trees/trees';
import { isAppExperience, type AppExperience } from './AppExperience';
import { AppExperienceError, setAppExperience } from './experienceMachine';

const VOICE_ENROLLMENT = 'VbmOobe';

/**
 * Shows a top-level route with its first page, without changing the experience. Returns whether
 * that worked.
 */
export function resetLegacyTreeTo(route: AppExperience): boolean {
  uncoverLegacyTree();
  const target = stateOf(getLegacyTree().container)?.key;
  return dispatchAndAwaitDrawing({ ...CommonActions.reset({ routes: [{ name: route }] }), target });
}

function pushOntoVoiceEnrollment(page: string): void {
  const isFlowOpen = dispatchOn(containerInFront(), StackActions.push(page));
  if (!isFlowOpen) navigateByName(VOICE_ENROLLMENT, { screen: page });
}

/**
 * Changes the experience. If the machine doesn't allow it, only the legacy tree changes: this way,
 * entering the present experience again shows its first page.
 */
export function navigateTopLevel(
  route: AppExperience | typeof VOICE_ENROLLMENT,
  subRoute?: string,
): void {
  try {
    setAppExperience(route);
    return;
  } catch (error) {
    if (!(error instanceof AppExperienceError)) throw error;
    Log.info(
      'navigateTopLevel',
      `setAppExperience threw for next experience=${route}. In this case setAppExperience threw because we should rely on the 'navigate' API instead because the routes are at the same navigation level.`,
    );
  }

  if (isAppExperience(route)) whenNavigable(() => resetLegacyTreeTo(route));
  else if (subRoute === undefined) navigateByName(route);
  else whenNavigable(() => pushOntoVoiceEnrollment(subRoute));
}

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

/** Shows a top-level route from its first page, while the experience stays. Whether it could. */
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
 * The one way to change the experience. What the machine refuses happens inside the legacy tree
 * instead: so going to the experience that already shows brings up its first page.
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

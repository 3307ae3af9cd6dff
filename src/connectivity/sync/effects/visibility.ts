import { rivuzeLifecycleManager } from '#core/lifecycle';
import { isAppActive } from '#platform/utilities';

export const isInMainExperience = () =>
  rivuzeLifecycleManager.getCurrentState() === 'mainExperience';

/** To the machine, sign-in and onboarding are background: nothing may sync there. */
export const isInForeground = () => isAppActive() && isInMainExperience();

import { rivuzeLifecycleManager } from '#core/lifecycle';
import { isAppActive } from '#platform/utilities';

export const isInMainExperience = () =>
  rivuzeLifecycleManager.getCurrentState() === 'mainExperience';

/** Whether syncs may run. Sign-in and onboarding count as background. */
export const isInForeground = () => isAppActive() && isInMainExperience();

import type { SplashScreenModule } from '#native';
import { simulatedState } from '#simulator/state';

import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';

const hidden = simulatedState('phone.splashScreen.hidden', () => false, { fleeting: true });

onKill(() => hidden.set(false));

simulateModule<SplashScreenModule>('SplashScreenNativeModule', {
  hide: async () => hidden.set(true),
});

/**
 * Whether the launch screen was hidden. It isn't drawn, because the application's own splash page
 * looks the same.
 */
export const splashScreen = { wasHidden: () => hidden.get() };

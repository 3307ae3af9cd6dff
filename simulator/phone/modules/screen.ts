import type { DeviceOrientationManagerModule, KeepAwakeModule, ScreenOrientation } from '#native';
import { simulatedState } from '#simulator/state';

import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { appState } from './appState';

const orientation = simulatedState<ScreenOrientation>('phone.orientation', () => 'portrait', {
  fleeting: true,
});
const keptAwake = simulatedState('phone.keptAwake', () => false, { fleeting: true });

const systemBarHidden = simulatedState('phone.systemBarHidden', () => false, { fleeting: true });

/** The screen's switches, for all modules by which the application changes them. */
export const screenSwitches = {
  lockOrientation: orientation.set,
  keepAwake: keptAwake.set,
  hideSystemBar: systemBarHidden.set,
};

simulateModule<DeviceOrientationManagerModule>('DeviceOrientationManager', {
  lockOrientation: orientation.set,
});
simulateModule<KeepAwakeModule>('KeepAwake', { setKeptAwake: keptAwake.set });

onKill(() => {
  orientation.set('portrait');
  keptAwake.set(false);
  systemBarHidden.set(false);
});

export const screen = {
  orientation: () => orientation.get(),
  isLandscape: () => orientation.get() !== 'portrait',
  isKeptAwake: () => keptAwake.get(),
  /** Whether Android's navigation bar or iOS's home indicator is hidden. */
  isSystemBarHidden: () => systemBarHidden.get(),

  /**
   * Leaves the phone untouched for a while. Unless kept awake it sleeps, and so does the
   * application.
   */
  leaveUntouched() {
    if (keptAwake.get()) return;
    if (appState.current() === 'active') appState.set('inactive');
    appState.set('background');
  },
};

import type { DeviceOrientationManagerModule, KeepAwakeModule, ScreenOrientation } from '#native';
import { simulatedState } from '#simulator/state';

import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { appState } from './appState';

const orientation = simulatedState<ScreenOrientation>('phone.orientation', () => 'portrait', {
  fleeting: true,
});
const keptAwake = simulatedState('phone.keptAwake', () => false, { fleeting: true });

simulateModule<DeviceOrientationManagerModule>('DeviceOrientationManager', {
  lockOrientation: orientation.set,
});
simulateModule<KeepAwakeModule>('KeepAwake', { setKeptAwake: keptAwake.set });

onKill(() => {
  orientation.set('portrait');
  keptAwake.set(false);
});

export const screen = {
  orientation: () => orientation.get(),
  isLandscape: () => orientation.get() !== 'portrait',
  isKeptAwake: () => keptAwake.get(),

  /** Nobody touches the phone for a while. Unless kept awake it sleeps, and the application with it. */
  leaveUntouched() {
    if (keptAwake.get()) return;
    if (appState.current() === 'active') appState.set('inactive');
    appState.set('background');
  },
};

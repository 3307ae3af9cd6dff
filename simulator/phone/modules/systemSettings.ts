import type { SystemSettingsModule } from '#native';

import { simulateModule } from '../bridge/simulateModule';
import { appState } from './appState';

const SETTINGS = { name: 'Settings', shows: "The application's own page" };

simulateModule<SystemSettingsModule>('SystemSettings', {
  openApplicationPage: async () => appState.leaveFor(SETTINGS),
  openBluetoothPage: async () => appState.leaveFor({ name: 'Settings', shows: 'Bluetooth' }),
});

export const systemSettings = {
  isOpen: () => appState.otherApplication() === SETTINGS,
};

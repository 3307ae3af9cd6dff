import type { PlatformModule, PlatformName } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

interface Handset extends PlatformModule {
  osVersion: string;
  deviceModel: string;
  manufacturer: string;
  serialNumber: string;
}

const HANDSETS: Record<PlatformName, Handset> = {
  android: {
    name: 'android',
    version: 34,
    osVersion: '14',
    deviceModel: 'Simulated 8',
    manufacturer: 'Simulated Devices',
    serialNumber: 'SIM0000000001',
  },
  ios: {
    name: 'ios',
    version: 17,
    osVersion: '17.5',
    deviceModel: 'iPhone15,2',
    manufacturer: 'Apple',
    serialNumber: '',
  },
};

const handset = simulatedState('phone.platform', () => HANDSETS.android);

simulateModule<PlatformModule>('Platform', {
  get name() {
    return handset.get().name;
  },
  get version() {
    return handset.get().version;
  },
});

export const platform = {
  current: () => handset.get(),

  /**
   * Changes the phone's system. A new phone runs Android. `details` makes it an older system or
   * another model.
   */
  set(name: PlatformName, details: Partial<Omit<Handset, 'name'>> = {}) {
    handset.set({ ...HANDSETS[name], ...details });
  },
};

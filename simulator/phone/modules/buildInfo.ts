import type { BuildInfoModule, BuildType } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';
import { platform } from './platform';

interface Build {
  type: BuildType;
  version: string;
}

const installed = simulatedState<Build>('phone.build', () => ({ type: 'debug', version: '1.0.0' }));

simulateModule<BuildInfoModule>('BuildInfo', {
  buildNumber: '100',
  marketplace: 'SIMULATEDMARKET',
  packageName: 'test.simulated.rivuze',
  deviceName: 'Simulated phone',
  get applicationVersion() {
    return installed.get().version;
  },
  get buildType() {
    return installed.get().type;
  },
  get osVersion() {
    return platform.current().osVersion;
  },
  get deviceModel() {
    return platform.current().deviceModel;
  },
  get manufacturer() {
    return platform.current().manufacturer;
  },
  get serialNumber() {
    return platform.current().serialNumber;
  },
});

/** The installed build. A new phone has a debug build. */
export const build = {
  current: () => installed.get(),
  setType: (type: BuildType) => installed.update((now) => ({ ...now, type })),
  setVersion: (version: string) => installed.update((now) => ({ ...now, version })),
};

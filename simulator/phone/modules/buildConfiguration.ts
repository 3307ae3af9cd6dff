import type { BuildConfigurationModule, BuildSetting } from '#native';
import { simulatedSettings } from '#simulator/cloud';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';
import { remoteConfigurationSettings } from './remoteDocuments';

const settings = simulatedState<BuildConfigurationModule['settings']>(
  'phone.buildConfiguration',
  () => ({ ...simulatedSettings, ...remoteConfigurationSettings }),
  { fleeting: true },
);

simulateModule<BuildConfigurationModule>('BuildConfiguration', {
  get settings() {
    return settings.get();
  },
});

export const buildConfiguration = {
  /** Replaces this setting of the build, or removes it. */
  set(name: BuildSetting, value: string | undefined) {
    settings.update((all) => ({ ...all, [name]: value }));
  },
};

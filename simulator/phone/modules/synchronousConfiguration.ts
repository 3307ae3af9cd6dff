import type { SynchronousConfigurationKey, SynchronousConfigurationModule } from '#native';
import { simulatedState } from '#simulator/state';

import { onKill, runningConnection } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';

type Values = Partial<Record<SynchronousConfigurationKey, string>>;

const LITE = 'MIREO_LITE_FEATURE_TREATMENT';

const stored = simulatedState<Values>('phone.synchronousConfiguration', () => ({}));
/** The values with which the running application started, if others have been stored since. */
const atStart = simulatedState<Values | undefined>(
  'phone.synchronousConfiguration.atStart',
  () => undefined,
  { fleeting: true },
);

const ofThisRun = () => atStart.get() ?? stored.get();

function setValue(key: SynchronousConfigurationKey, value: string) {
  if (runningConnection()) atStart.set(ofThisRun());
  stored.update((values) => ({ ...values, [key]: value }));
}

onKill(() => atStart.set(undefined));

simulateModule<SynchronousConfigurationModule>('RivuzeSynchronousConfiguration', {
  get [LITE]() {
    return ofThisRun()[LITE];
  },
  setValue,
});

export const synchronousConfiguration = {
  /** Switches the lite mode. Like every change here, it counts from the next start. */
  setLite: (isLite: boolean) => setValue(LITE, isLite ? 'ENABLED' : 'DISABLED'),
  isLiteNow: () => ofThisRun()[LITE] === 'ENABLED',
  isLiteAtNextStart: () => stored.get()[LITE] === 'ENABLED',
  setValue,
};

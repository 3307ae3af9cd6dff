import type { ExternalWebContentEvents, ExternalWebContentModule } from '#native';
import { simulatedState } from '#simulator/state';

import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';

const shown = simulatedState<string | null>('phone.inAppBrowser', () => null, { fleeting: true });

onKill(() => shown.set(null));

const { emit } = simulateModule<ExternalWebContentModule, ExternalWebContentEvents>(
  'ExternalWebContentNativeModule',
  { launchUrlWithInAppBrowser: (url) => shown.set(url) },
);

export const inAppBrowser = {
  /** The address that the browser shows. Null while it is closed. */
  url: () => shown.get(),

  close() {
    if (shown.get() === null) throw new Error('The in-app browser is not open.');
    shown.set(null);
    emit('ExternalWebContentInAppBrowserClosed', undefined);
  },
};

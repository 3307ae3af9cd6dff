import type { LinksEvents, LinksModule } from '#native';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { onKill, runningConnection } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { appState, followAppState } from './appState';

const SCHEMES_OF_A_NEW_PHONE = ['https', 'http', 'mailto', 'tel', 'market', 'itms-apps'];

const schemes = simulatedState('phone.links.schemes', () => SCHEMES_OF_A_NEW_PHONE);
const opened = simulatedState<string[]>('phone.links.opened', () => [], { fleeting: true });
const launchLink = simulatedState<string | null>('phone.links.launch', () => null, {
  fleeting: true,
});

onKill(() => launchLink.set(null));
// The next activity is started by something else.
followAppState(() => appState.current() === 'background' && launchLink.set(null));

function canOpen(url: string): boolean {
  return schemes.get().some((scheme) => url.toLowerCase().startsWith(`${scheme}:`));
}

const { emit } = simulateModule<LinksModule, LinksEvents>('Links', {
  async openURL(url) {
    if (!canOpen(url)) throw nativeError('NO_APPLICATION_FOR_URL');
    opened.update((urls) => [...urls, url]);
    appState.leaveFor({ name: 'Another application', shows: url });
  },
  canOpenURL: async (url) => canOpen(url),
  getInitialURL: async () => launchLink.get(),
});

export const links = {
  /** Links that the application has opened in other applications, the oldest first. */
  opened: () => opened.get(),

  /**
   * Taps a link to the application. If that was killed, or runs without an activity, its next root
   * has to ask for the link.
   */
  tap(url: string) {
    appState.set('active');
    const subscriptions = [...(runningConnection()?.subscriptions ?? [])];
    if (subscriptions.some(({ moduleName }) => moduleName === 'Links')) emit('url', { url });
    else launchLink.set(url);
  },

  /**
   * Taps a link after the application was swiped away, while its process goes on for the band.
   * Android then makes a new root, which the test has to draw.
   */
  tapAfterSwipe(url: string) {
    appState.set('active');
    launchLink.set(url);
  },

  /** Installs or removes the application that takes the links of a scheme, such as "mailto". */
  setCanOpen(scheme: string, isInstalled: boolean) {
    const others = schemes.get().filter((one) => one !== scheme);
    schemes.set(isInstalled ? [...others, scheme] : others);
  },
};

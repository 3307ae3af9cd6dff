import type { LinksEvents, LinksModule } from '#native';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { onKill, runningConnection } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { appState, followAppState } from './appState';
import { platform } from './platform';

const SCHEMES_OF_A_NEW_PHONE = ['https', 'http', 'mailto', 'tel', 'market', 'itms-apps'];

const schemes = simulatedState('phone.links.schemes', () => SCHEMES_OF_A_NEW_PHONE);
const opened = simulatedState<string[]>('phone.links.opened', () => [], { fleeting: true });
const launchLink = simulatedState<string | null>('phone.links.launch', () => null, {
  fleeting: true,
});

onKill(() => launchLink.set(null));
// Android forgets the launch link with its activity, which may end in the background.
followAppState(() => {
  const hasLeft = appState.current() === 'background';
  if (hasLeft && platform.current().name === 'android') launchLink.set(null);
});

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

  /** Taps a link to the application. If that was killed, its next start gets the link. */
  tap(url: string) {
    appState.set('active');
    if (runningConnection()) emit('url', { url });
    else launchLink.set(url);
  },

  /**
   * Taps a link after Android has ended the activity, while the application runs on for the band.
   * The test has to draw the root component of the next one.
   */
  tapForNextActivity(url: string) {
    appState.set('active');
    launchLink.set(url);
  },

  /** Installs or removes the application that takes the links of a scheme, such as "mailto". */
  setCanOpen(scheme: string, isInstalled: boolean) {
    const others = schemes.get().filter((one) => one !== scheme);
    schemes.set(isInstalled ? [...others, scheme] : others);
  },
};

import { runningConnection } from '../bridge/runningApplication';
import { alerts } from './alerts';
import { appState } from './appState';
import { inAppBrowser } from './externalWebContent';
import { signInPage } from './signInPage';

const MODULE_NAME = 'BackHandler';

/** What the toolkit's `BackHandler.addEventListener` does. A handler dies with its application. */
export function addBackHandler(listener: () => unknown): { remove(): void } {
  const subscriptions = runningConnection()?.subscriptions;
  const subscription = { moduleName: MODULE_NAME, eventName: 'hardwareBackPress', listener };
  subscriptions?.add(subscription);
  return { remove: () => void subscriptions?.delete(subscription) };
}

/** The latest handler is asked first, and one that answers true has taken the press. */
function askApplication(): boolean {
  return [...(runningConnection()?.subscriptions ?? [])]
    .filter(({ moduleName }) => moduleName === MODULE_NAME)
    .toReversed()
    .some(({ listener }) => listener(undefined));
}

export const systemBack = {
  /** The press goes to whatever is in front. One that nobody takes leaves the application. */
  press() {
    if (appState.otherApplication()) appState.set('active');
    else if (appState.current() === 'background') return;
    else if (signInPage.isSignInPageOpen()) signInPage.answerSignIn('cancel');
    else if (inAppBrowser.url() !== null) inAppBrowser.close();
    else if (alerts.current()) alerts.dismiss();
    else if (!askApplication()) appState.set('background');
  },
};

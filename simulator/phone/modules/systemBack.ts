import { runningConnection } from '../bridge/runningApplication';
import { alerts } from './alerts';
import { appState } from './appState';
import { inAppBrowser } from './externalWebContent';
import { pinDialog } from './personAuthentication/pin';
import { signInPage } from './signInPage';
import { videoPlayer } from './videoPlayer';

const MODULE_NAME = 'BackHandler';

/**
 * Does the same as the toolkit's `BackHandler.addEventListener`. A handler ends with its
 * application.
 */
export function addBackHandler(listener: () => unknown): { remove(): void } {
  const subscriptions = runningConnection()?.subscriptions;
  const subscription = { moduleName: MODULE_NAME, eventName: 'hardwareBackPress', listener };
  subscriptions?.add(subscription);
  return { remove: () => void subscriptions?.delete(subscription) };
}

/** Asks the application's handlers, the latest first, until one answers true. */
function askApplication(): boolean {
  return [...(runningConnection()?.subscriptions ?? [])]
    .filter(({ moduleName }) => moduleName === MODULE_NAME)
    .toReversed()
    .some(({ listener }) => listener(undefined));
}

export const systemBack = {
  /**
   * Presses the back button, for whatever is in front. If nobody handles it, the application is
   * left.
   */
  press() {
    if (appState.otherApplication()) appState.set('active');
    else if (appState.current() === 'background') return;
    else if (signInPage.isSignInPageOpen()) signInPage.answerSignIn('cancel');
    else if (inAppBrowser.url() !== null) inAppBrowser.close();
    else if (videoPlayer.isOpen()) videoPlayer.answer('close');
    else if (pinDialog.isOpen()) pinDialog.answer('cancel');
    else if (alerts.current()) alerts.dismiss();
    else if (!askApplication()) appState.set('background');
  },
};

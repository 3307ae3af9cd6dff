import { simulatedPhone } from '#simulator/phone';
import { subscribeToSimulatedState } from '#simulator/state';

const { appState, authentication, band, bluetooth, inAppBrowser, notifications } = simulatedPhone;

/** How long the application is left: long enough for it to notice. */
const ABSENCE_MS = 1000;

/** Returns from another application, because nobody could do it in person here. */
function returnFromElsewhere() {
  const other = appState.otherApplication();
  if (other) {
    console.log(`${other.name} would show: ${other.shows}`);
    appState.set('active');
  }
  const page = inAppBrowser.url();
  if (page !== null) {
    console.log(`The in-app browser would show: ${page}`);
    inAppBrowser.close();
  }
}

/**
 * Answers the phone's own pages and questions automatically, because no page around the application
 * could show them.
 */
export function answerForPerson(): void {
  authentication.answerAutomatically({ accountId: 'maya' });
  simulatedPhone.permissions.prompt.answerAutomatically('granted');
  simulatedPhone.pinDialog.answerAutomatically('right');
  simulatedPhone.videoPlayer.answerAutomatically('close');
  bluetooth.choice.answerAutomatically(band.accessory);

  let isReturning = false;
  subscribeToSimulatedState(() => {
    queueMicrotask(() => {
      if (notifications.isPromptOpen()) notifications.answerPrompt(true);
    });

    const isElsewhere = appState.otherApplication() !== null || inAppBrowser.url() !== null;
    if (!isElsewhere || isReturning) return;
    isReturning = true;
    setTimeout(() => {
      isReturning = false;
      returnFromElsewhere();
    }, ABSENCE_MS);
  });
}

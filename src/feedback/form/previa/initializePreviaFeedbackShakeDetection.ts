import { isIOS, onShake } from '#native';
import { describeError } from '#platform/utilities';

import { log } from './log';
import { sendFeedbackViaPrevia } from './sendFeedbackViaPrevia';

let isListening = false;
let isSending = false;

/**
 * Opens the form after a shake. Further shakes are ignored, as people continue until something
 * shows.
 */
async function handleShake(): Promise<void> {
  if (isSending) return;
  isSending = true;
  try {
    await sendFeedbackViaPrevia();
  } catch (error) {
    log.error(`The shake opened no form: ${describeError(error)}`);
  }
  isSending = false;
}

/** From now on, a shake of the phone opens the feedback form on iOS. Another call does nothing. */
export function initializePreviaFeedbackShakeDetection(): void {
  if (!isIOS() || isListening) return;
  isListening = true;
  onShake(() => void handleShake());
}

import { isIOS, onShake } from '#native';
import { describeError } from '#platform/utilities';

import { log } from './log';
import { sendFeedbackViaPrevia } from './sendFeedbackViaPrevia';

let isListening = false;
let isSending = false;

/** People go on shaking until something shows. */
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

/** On iOS, a shake of the phone asks for feedback from now on. Asking again does nothing. */
export function initializePreviaFeedbackShakeDetection(): void {
  if (!isIOS() || isListening) return;
  isListening = true;
  onShake(() => void handleShake());
}

import { navigate } from '#core/navigation';
import { describeError, Log } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { METRICS_OPEN_FEEDBACK_FORM, nordixFeedbackFormMetrics } from './metrics';
import { goesToNordix } from './previa/routing';
import { sendFeedbackViaPrevia } from './previa/sendFeedbackViaPrevia';
import { getString } from './strings';

const count = (metric: string) =>
  nordixFeedbackFormMetrics.recordCounter(METRICS_OPEN_FEEDBACK_FORM, metric);

async function open(): Promise<boolean> {
  if (await goesToNordix()) {
    count('NavigateToForm');
    navigate('NordixFeedbackPage', { feedbackType: 'Feedback' });
    return true;
  }
  count('FeedbackViaPrevia');
  return sendFeedbackViaPrevia();
}

async function openOrTell(): Promise<void> {
  count('Called');
  try {
    if (await open()) return;
  } catch (error) {
    Log.error('FeedbackForm', `No form could be opened: ${describeError(error)}`);
  }
  toastApi.showToast({
    toastCategory: 'settings',
    toastID: 'open_feedback_form_failure',
    toastType: 'error',
    text: getString('could_not_open'),
  });
}

let opening: Promise<void> | undefined;

/**
 * Opens the form for feedback: the application's own for people who report to Nordix, and otherwise
 * Previa's. A failure is shown as a toast. Another press while it's opening is ignored.
 */
export function openFeedbackForm(): Promise<void> {
  opening ??= openOrTell().finally(() => (opening = undefined));
  return opening;
}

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
 * The application's own form for those who report to Nordix, else Previa's. A failure is a toast.
 * Who presses again while it takes its time gets one form.
 */
export function openFeedbackForm(): Promise<void> {
  opening ??= openOrTell().finally(() => (opening = undefined));
  return opening;
}

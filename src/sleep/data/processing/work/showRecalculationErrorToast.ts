import { toastApi } from '#ui/toasts';

import { sleepLocalization } from '../../../strings';

const TOAST_ID = 'sleep_landing_recalculation_error_toast';

/** The service couldn't work out a night with the person's own times. */
export function showRecalculationErrorToast(): void {
  toastApi.showToast(
    {
      toastCategory: 'sleep',
      toastID: TOAST_ID,
      toastType: 'default',
      text: sleepLocalization.getString(TOAST_ID),
    },
    { notificationCategory: 'sleep', notificationContentId: TOAST_ID, notificationDomain: 'Sleep' },
  );
}

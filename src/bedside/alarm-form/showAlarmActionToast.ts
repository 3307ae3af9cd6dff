import type { DateTime } from 'luxon';

import { alarmLocalization } from '#bedside/strings';
import { formatTime, inCapitals } from '#ui/strings';
import { toastApi } from '#ui/toasts';

/** Shows a toast such as "7:05 AM ALARM CREATED". */
export function showAlarmActionToast(
  action: 'create' | 'update' | 'delete',
  dateTime: DateTime,
): void {
  const time = formatTime(dateTime);
  toastApi.showToast({
    toastCategory: 'sleep',
    toastType: 'success',
    toastID: `${action}_alarm_success_toast`,
    text: inCapitals(`${time} ${alarmLocalization.getString(`alarm_toast_${action}_action`)}`),
  });
}

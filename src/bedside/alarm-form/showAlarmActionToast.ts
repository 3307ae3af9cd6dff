import type { DateTime } from 'luxon';

import { formatAnalogueLocalizedTime } from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { inCapitals } from '#ui/strings';
import { toastApi } from '#ui/toasts';

/** "7:05 AM ALARM CREATED" */
export function showAlarmActionToast(
  action: 'create' | 'update' | 'delete',
  dateTime: DateTime,
): void {
  const time = formatAnalogueLocalizedTime(dateTime);
  toastApi.showToast({
    toastCategory: 'sleep',
    toastType: 'success',
    toastID: `${action}_alarm_success_toast`,
    text: inCapitals(`${time} ${alarmLocalization.getString(`alarm_toast_${action}_action`)}`),
  });
}

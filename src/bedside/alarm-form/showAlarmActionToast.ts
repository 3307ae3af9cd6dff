import type { DateTime } from 'luxon';

/** "7:05 AM ALARM CREATED" */
export function showAlarmActionToast(
  _action: 'create' | 'update' | 'delete',
  _dateTime: DateTime,
): void {
  // Not built yet.
}

/*
 * Reports how a save ended: to the metrics, to the analytics and to the person. The kind of save
 * selects the names from one table, so adding and updating share the same functions. Recording and
 * telling are separate calls, as recordFailure shows nothing and showErrorToast records nothing.
 */
import type { DateTime } from 'luxon';

import { activityLocalization } from '#activity/strings';
import { manualActivityMetricsSchemaRecorder } from '#biometrics/requests';
import { sendAppDomainLogEvent } from '#platform/analytics';
import type { TimeWindow } from '#platform/relative-time';
import { IcoDoneWhite } from '#ui/icons';
import { toastApi } from '#ui/toasts';

import { formatDay } from './entryTexts';

export type SaveKind = 'add' | 'update';

const NAMES = {
  add: {
    method: 'manualCreateActivitySession',
    success: 'manual_activity_add_success',
    failure: 'manual_activity_add_failure',
    toastID: 'add_activity_error_toast',
  },
  update: {
    method: 'manualUpdateActivitySession',
    success: 'manual_activity_edit_success',
    failure: 'manual_activity_edit_failure',
    toastID: 'update_activity_error_toast',
  },
};

export function recordSuccess(kind: SaveKind): void {
  // A success counts as 1 and a failure as 0 under the same name, so the mean is the rate: three
  // successes and one failure make 0.75.
  manualActivityMetricsSchemaRecorder.recordCounter(NAMES[kind].method, 'SuccessRate', 1);
  sendAppDomainLogEvent(NAMES[kind].success);
}

export function recordFailure(kind: SaveKind, error: string): void {
  manualActivityMetricsSchemaRecorder.recordCounter(NAMES[kind].method, 'SuccessRate', 0);
  sendAppDomainLogEvent(NAMES[kind].failure, { error });
}

/**
 * The kind is also part of the text's key, so a new kind needs a string as well as its names.
 */
export function showErrorToast(kind: SaveKind, error?: unknown): void {
  const { toastID } = NAMES[kind];
  toastApi.showToast(
    {
      toastID,
      toastCategory: 'activity',
      toastType: 'error',
      text: activityLocalization.getString(`activity_error_${kind}_activity`),
      error,
    },
    {
      notificationCategory: 'activity',
      notificationContentId: toastID,
      notificationDomain: 'Platform',
    },
  );
}

/**
 * Says on which day a workout was added if the screen doesn't show that day, as it would seem lost.
 */
export function tellWhereItWent(start: DateTime, { startTime, endTime }: TimeWindow): void {
  // Both ends count as shown, so a start exactly at the end of the window brings no toast.
  if (startTime <= start && start <= endTime) return;
  toastApi.showToast({
    toastID: 'activity_added_elsewhere_toast',
    toastCategory: 'activity',
    toastType: 'success',
    icon: IcoDoneWhite,
    text: activityLocalization.getString('new_activity_added_elsewhere', { day: formatDay(start) }),
  });
}

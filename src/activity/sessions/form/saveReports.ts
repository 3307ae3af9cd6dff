import { appLocalization } from '#activity/strings';
import { manualActivityMetricsSchemaRecorder } from '#biometrics/requests';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { toastApi } from '#ui/toasts';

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
  manualActivityMetricsSchemaRecorder.recordCounter(NAMES[kind].method, 'SuccessRate', 1);
  sendAppDomainLogEvent(NAMES[kind].success);
}

export function recordFailure(kind: SaveKind, error: string): void {
  manualActivityMetricsSchemaRecorder.recordCounter(NAMES[kind].method, 'SuccessRate', 0);
  sendAppDomainLogEvent(NAMES[kind].failure, { error });
}

export function showErrorToast(kind: SaveKind): void {
  const { toastID } = NAMES[kind];
  toastApi.showToast(
    {
      toastID,
      toastCategory: 'activity',
      toastType: 'error',
      text: appLocalization.getString(`activity_error_${kind}_activity`),
    },
    {
      notificationCategory: 'activity',
      notificationContentId: toastID,
      notificationDomain: 'Platform',
    },
  );
}

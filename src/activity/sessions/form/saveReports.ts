import { appLocalization } from '#activity/strings';
import { manualActivityMetricsSchemaRecorder } from '#biometrics/requests';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { toastApi } from '#ui/toasts';

export type SaveKind = 'add' | 'update';

const NAMES = {
  add: { method: 'manualCreateActivitySession', event: 'manual_activity_add' },
  update: { method: 'manualUpdateActivitySession', event: 'manual_activity_edit' },
};

export function recordSuccess(kind: SaveKind): void {
  manualActivityMetricsSchemaRecorder.recordCounter(NAMES[kind].method, 'SuccessRate', 1);
  sendAppDomainLogEvent(`${NAMES[kind].event}_success`);
}

export function recordFailure(kind: SaveKind, error: string): void {
  manualActivityMetricsSchemaRecorder.recordCounter(NAMES[kind].method, 'SuccessRate', 0);
  sendAppDomainLogEvent(`${NAMES[kind].event}_failure`, { error });
}

export function showErrorToast(kind: SaveKind): void {
  const toastID = `${kind}_activity_error_toast`;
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

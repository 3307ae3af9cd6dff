import { toastApi } from '#ui/toasts';

export function showErrorToast(
  toastID: string,
  text: string,
  notificationDomain: 'Activity' | 'Platform',
): void {
  toastApi.showToast(
    { toastCategory: 'activity', toastID, toastType: 'error', text },
    { notificationCategory: 'activity', notificationContentId: toastID, notificationDomain },
  );
}

import { IcoWifiOffWhite } from '#ui/icons';
import { toastApi } from '#ui/toasts';

interface NetworkErrorToast {
  toastID: string;
  toastCategory: string;
  /** With it, analytics learn the toast's domain, category and id. */
  notificationDomain?: string;
  getText: () => string;
  /** Runs first: for the flow's own analytics event. */
  onShow?: () => void;
}

/** A flow's `showNetworkErrorToast`. */
export function createNetworkErrorToast(toast: NetworkErrorToast): () => void {
  const { toastID, toastCategory, notificationDomain, getText, onShow } = toast;
  const context = notificationDomain
    ? { notificationDomain, notificationCategory: toastCategory, notificationContentId: toastID }
    : undefined;

  return () => {
    onShow?.();
    toastApi.showToast(
      { toastID, toastCategory, toastType: 'default', icon: IcoWifiOffWhite, text: getText() },
      context,
    );
  };
}

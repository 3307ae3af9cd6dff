import { IcoWifiOffWhite } from '#ui/icons';
import { toastApi } from '#ui/toasts';

interface NetworkErrorToast {
  toastID: string;
  toastCategory: string;
  /** The toast's domain for analytics. Without it, nothing is reported. */
  notificationDomain?: string;
  getText: () => string;
  /** Called first, for the flow's own analytics event. */
  onShow?: () => void;
}

/** Creates a flow's `showNetworkErrorToast`. */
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

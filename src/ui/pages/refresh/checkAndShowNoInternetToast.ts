import { describeError, getNetworkStatus, Log } from '#platform/utilities';
import { IcoWifiOffWhite } from '#ui/icons';
import { commonStrings } from '#ui/strings';
import { announce } from '#ui/text';
import { NO_INTERNET_TOAST_ID, toastApi } from '#ui/toasts';

const CATEGORY = 'no internet';

async function isKnownToBeOnline() {
  try {
    return (await getNetworkStatus()).isInternetReachable === true;
  } catch (error) {
    Log.warn('RefreshControl', `The network's status can't be read: ${describeError(error)}`);
    return false;
  }
}

const isWaitingOrShown = () =>
  toastApi.get().toast.some(({ toastID }) => toastID === NO_INTERNET_TOAST_ID);

const text = commonStrings.getString('no_internet_connection');

/**
 * Announces the missing internet after a refresh, on a page that already shows it. People with a
 * screen reader would otherwise get no answer.
 */
export async function announceMissingInternet(): Promise<void> {
  if (!(await isKnownToBeOnline())) announce({ text });
}

/** Shows a toast if there is no internet, and only one at a time. Never rejects. */
export async function checkAndShowNoInternetToast(): Promise<void> {
  if ((await isKnownToBeOnline()) || isWaitingOrShown()) return;

  if (toastApi.get().suppressedToastIds.has(NO_INTERNET_TOAST_ID)) announce({ text });

  toastApi.showToast(
    {
      toastID: NO_INTERNET_TOAST_ID,
      toastCategory: CATEGORY,
      toastType: 'default',
      text,
      icon: IcoWifiOffWhite,
    },
    {
      notificationDomain: 'Platform',
      notificationCategory: CATEGORY,
      notificationContentId: NO_INTERNET_TOAST_ID,
    },
  );
}

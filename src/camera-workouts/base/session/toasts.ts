/*
 * Shows the workout's toasts for a lost connection and for errors, both with their text in
 * capitals and each under its own fixed ID; the error toast also passes on the error itself.
 */
import { IcoWifiOffWhite } from '#ui/icons';
import { commonStrings, inCapitals } from '#ui/strings';
import { toastApi } from '#ui/toasts';

export const showNetworkErrorToast = (): void =>
  toastApi.showToast({
    toastCategory: 'no internet',
    toastID: 'aiw-no-internet-toast',
    toastType: 'default',
    icon: IcoWifiOffWhite,
    text: inCapitals(commonStrings.getString('no_internet_connection')),
  });

export const showErrorToast = (text: string, error?: unknown): void =>
  toastApi.showToast({
    toastCategory: 'wai',
    toastID: 'aiw-error-toast',
    toastType: 'error',
    text: inCapitals(text),
    error,
  });

import { aiwLocalization } from '#camera-workouts/strings';
import { IcoWifiOffWhite } from '#ui/icons';
import { toastApi } from '#ui/toasts';

export const showNetworkErrorToast = (): void =>
  toastApi.showToast({
    toastCategory: 'no internet',
    toastID: 'aiw-no-internet-toast',
    toastType: 'default',
    icon: IcoWifiOffWhite,
    text: aiwLocalization('NO_INTERNET_CONNECTION').toLocaleUpperCase(),
  });

export const showErrorToast = (text: string, error?: unknown): void =>
  toastApi.showToast({
    toastCategory: 'wai',
    toastID: 'aiw-error-toast',
    toastType: 'error',
    text: text.toLocaleUpperCase(),
    error,
  });

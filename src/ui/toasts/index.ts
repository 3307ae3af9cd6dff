export { NO_INTERNET_TOAST_ID, useTellsNoInternet } from './noInternetToast';
export { createToastApi } from './queue/createToastApi';
export type { Toast, ToastType } from './queue/Toast';
export { toastApi } from './queue/toastApi';
export { RivuzeToast } from './RivuzeToast';
export { RivuzeToastConsumer, RivuzeToastContextProvider } from './RivuzeToastContextProvider';
export { ToastContainer } from './ToastContainer';
export { ToastOutlet } from './ToastOutlet';

import { onAppStateChange } from '#native';
import { describeError, getNetworkStatus, Log, onInternetReachable } from '#platform/utilities';

import { uploadPendingLogs } from './uploadDeviceLogs';

let isRetrying = false;

async function retryUploads(): Promise<void> {
  try {
    if ((await getNetworkStatus()).isInternetReachable) await uploadPendingLogs();
  } catch (error) {
    Log.warn('DeviceLogs', `Logs stay on the phone for now: ${describeError(error)}`);
  }
}

/**
 * Repeats failed uploads: now, when the internet comes back, and when the application comes to the
 * front. Repeated calls do nothing.
 */
export function initializeDeviceLogsUploadRetryManager(): void {
  if (isRetrying) return;
  isRetrying = true;

  void retryUploads();
  onInternetReachable(() => void retryUploads());
  onAppStateChange((state) => {
    if (state === 'active') void retryUploads();
  });
}

/*
 * Starts onboarding for a device and returns at once. A failure arrives later through the promise
 * and is dealt with here, so callers have nothing to await or catch.
 */
import { navigateToOOBE } from '#onboarding/entry';
import { recordError } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { getString } from './strings';

const log = createLogger('AddOrChangeDevice');
/**
 * Names the metric, the log line and the toast alike.
 */
const FAILURE = 'add_or_change_device_failure';

/** Opens the set-up of devices, which lets the person choose one. */
export function addOrChangeDevice(): void {
  navigateToOOBE('ADD_OR_CHANGE_DEVICE').catch((error: unknown) => {
    recordError(FAILURE, error);
    log.error(`${FAILURE}: ${describeError(error)}`);
    toastApi.showToast({
      toastCategory: 'settings',
      toastID: FAILURE,
      toastType: 'error',
      text: getString('settings_add_or_change_device_error'),
    });
  });
}

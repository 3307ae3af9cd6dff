import type { DeviceSettingsFailures } from '#bedside/alarm-state';
import { createCustomError } from '#platform/utilities';

/** Neither the change has an answer, nor the question what has become of it. */
export const UnsettledChangeError = createCustomError('UnsettledChangeError');

export class DeviceSettingsUnreadError extends createCustomError('DeviceSettingsUnreadError') {
  readonly unread: DeviceSettingsFailures;

  constructor(unread: DeviceSettingsFailures) {
    super(`These settings can't be read: ${Object.keys(unread).join(', ')}.`);
    this.unread = unread;
  }
}

export class FirstAlarmDefaultsError extends createCustomError('FirstAlarmDefaultsError') {
  /** One or two, in the order of the steps. */
  readonly failures: readonly unknown[];

  constructor(failures: readonly unknown[]) {
    super(`${failures.length} of the 2 defaults were not saved.`);
    this.failures = failures;
  }
}

import type { DeviceSettingsFailures } from '#bedside/alarm-state';
import { createCustomError } from '#platform/utilities';

/** The result of a change is unknown: neither the change nor the later check was answered. */
export const UnsettledChangeError = createCustomError('UnsettledChangeError');

export class DeviceSettingsUnreadError extends createCustomError('DeviceSettingsUnreadError') {
  readonly unread: DeviceSettingsFailures;

  constructor(unread: DeviceSettingsFailures) {
    super(`These settings can't be read: ${Object.keys(unread).join(', ')}.`);
    this.unread = unread;
  }
}

export class FirstAlarmDefaultsError extends createCustomError('FirstAlarmDefaultsError') {
  /** The one or two failures, in the order of the steps. */
  readonly failures: readonly unknown[];

  constructor(failures: readonly unknown[]) {
    super(`${failures.length} of the 2 defaults were not saved.`);
    this.failures = failures;
  }
}

import { registerWifiDeregistrationApiProvider } from './removal/registerWifiDeregistrationApiProvider';
import { registerOrvelAlarmsSectionPlacement } from './settings/registerOrvelAlarmsSectionPlacement';

/** Adds the alarms to the settings page, and to the removal of devices. */
export function startAlarmPages(): void {
  registerOrvelAlarmsSectionPlacement();
  registerWifiDeregistrationApiProvider();
}

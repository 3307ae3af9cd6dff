import { registerWifiDeregistrationApiProvider } from './removal/registerWifiDeregistrationApiProvider';
import { registerOrvelAlarmsSectionPlacement } from './settings/registerOrvelAlarmsSectionPlacement';

/** Joins the settings page, and the removal of devices. */
export function startAlarmPages(): void {
  registerOrvelAlarmsSectionPlacement();
  registerWifiDeregistrationApiProvider();
}

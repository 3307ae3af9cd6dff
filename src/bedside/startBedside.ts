import { registerContributions } from '#bedside/contributions';
import { startPositionReminder } from '#bedside/device';
import { registerNocturoDeviceSettingsPlacement } from '#bedside/device-settings';
import { keepSettingWaitingLights } from '#bedside/set-up';

/**
 * Joins the pages and banners of other domains, keeps the reminder planned, and sets the wake-up lights
 * that a set-up had to leave out.
 */
export function startBedside(): void {
  registerNocturoDeviceSettingsPlacement();
  registerContributions();
  startPositionReminder();
  keepSettingWaitingLights();
}

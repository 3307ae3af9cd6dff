import { registerContributions } from '#bedside/contributions';
import { startPositionReminder } from '#bedside/device';
import { registerNocturoDeviceSettingsPlacement } from '#bedside/device-settings';
import { keepSettingWaitingLights } from '#bedside/set-up';

/**
 * Starts the bedside device's part of the application: adds its pages and banners to other domains,
 * keeps the reminder planned, and sets the wake-up lights that a set-up had to leave out.
 */
export function startBedside(): void {
  registerNocturoDeviceSettingsPlacement();
  registerContributions();
  startPositionReminder();
  keepSettingWaitingLights();
}

import { registerContributions } from '#bedside/contributions';
import { startPositionReminder } from '#bedside/device';
import { registerNocturoDeviceSettingsPlacement } from '#bedside/device-settings';
import { keepSettingWaitingLights } from '#bedside/set-up';

/** Joins the pages and banners of other domains, and goes on with what has to be kept up. */
export function startBedside(): void {
  registerNocturoDeviceSettingsPlacement();
  registerContributions();
  startPositionReminder();
  keepSettingWaitingLights();
}

import { registerContributions } from '#bedside/contributions';
import { startPositionReminder } from '#bedside/device';
import { registerNocturoDeviceSettingsPlacement } from '#bedside/device-settings';

/** Joins the pages and banners of other domains, and keeps the reminder planned. */
export function startBedside(): void {
  registerNocturoDeviceSettingsPlacement();
  registerContributions();
  startPositionReminder();
}

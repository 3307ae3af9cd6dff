import { registerContributions } from '#bedside/contributions';
import { registerNocturoDeviceSettingsPlacement } from '#bedside/device-settings';

/** Joins the pages and banners of other domains. */
export function startBedside(): void {
  registerNocturoDeviceSettingsPlacement();
  registerContributions();
}

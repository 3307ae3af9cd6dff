import { isStoreBuild } from '#platform/utilities';
import { DeviceCardWidget, DeviceIconWidget } from '#settings/devices';
import { registerSettingsWidgets } from '#settings/framework';

/** The widgets come at once: a slot asks again for a late placement, but not for a late widget. */
export async function startSettings(): Promise<void> {
  registerSettingsWidgets([DeviceCardWidget, DeviceIconWidget]);

  (await import('./placements/registerPlacements')).registerPlacements();
  if (!isStoreBuild()) (await import('./developer/demoPlacements')).registerDemoPlacements();
}

import type { DeviceIdentifier } from '#native';

/** Leads through the pages that bring the device into another Wi-Fi, and back to its settings. */
export function startWifiChange(_device: DeviceIdentifier): void {
  // Not built yet.
}

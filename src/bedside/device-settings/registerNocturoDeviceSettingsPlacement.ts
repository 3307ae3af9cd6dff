/** The way to the device's settings from the main settings page. */
export function registerNocturoDeviceSettingsPlacement(): void {
  // Not built yet.
}

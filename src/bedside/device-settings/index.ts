export { registerNocturoDeviceSettingsPlacement } from './registerNocturoDeviceSettingsPlacement';

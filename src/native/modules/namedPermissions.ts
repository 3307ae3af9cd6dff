import { NativePermissions, type IosPermission } from './permissions';
import { goToAppDetailsSettings } from './systemSettings';

/**
 * Returns functions for one of iOS's permissions, and for opening the settings, where a refusal can
 * be changed.
 */
function permissionNamed(name: IosPermission) {
  return {
    hasPermission: () => NativePermissions.hasPermission(name),
    promptForPermission: () => NativePermissions.promptForPermission(name),
    goToSettingsPage: goToAppDetailsSettings,
  };
}

export const MicrophonePermissions = permissionNamed('microphone');
export const CalendarPermissions = permissionNamed('calendar');

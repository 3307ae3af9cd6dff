import { NativePermissions, type IosPermission } from './permissions';
import { goToAppDetailsSettings } from './systemSettings';

/** One of iOS's permissions, and the way to the settings where a refusal is taken back. */
function permissionNamed(name: IosPermission) {
  return {
    hasPermission: () => NativePermissions.hasPermission(name),
    promptForPermission: () => NativePermissions.promptForPermission(name),
    goToSettingsPage: goToAppDetailsSettings,
  };
}

export const MicrophonePermissions = permissionNamed('microphone');
export const CalendarPermissions = permissionNamed('calendar');

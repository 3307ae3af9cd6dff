import {
  check,
  request,
  type IOSPermission,
  type PermissionStatus,
} from 'react-native-permissions';

import type { IosPermission, IosPermissionStatus, PermissionsModule } from '../modules/permissions';

const IN_LIBRARY: Record<IosPermission, IOSPermission> = {
  camera: 'ios.permission.CAMERA',
  // The full permission is needed. With the one for adding alone, a photo is saved, but reported as
  // a failure.
  camera_roll: 'ios.permission.PHOTO_LIBRARY',
  microphone: 'ios.permission.MICROPHONE',
  calendar: 'ios.permission.CALENDARS',
};

const STATUSES: Record<PermissionStatus, IosPermissionStatus> = {
  granted: 'authorized',
  limited: 'authorized',
  denied: 'undetermined',
  blocked: 'denied',
  unavailable: 'denied',
};

export const iosPermissions: Pick<PermissionsModule, 'hasPermission' | 'promptForPermission'> = {
  hasPermission: async (name) => STATUSES[await check(IN_LIBRARY[name])],
  promptForPermission: async (name) => STATUSES[await request(IN_LIBRARY[name])] === 'authorized',
};

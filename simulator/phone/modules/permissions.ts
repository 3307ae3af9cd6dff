import type {
  AndroidPermission,
  NotificationAccessModule,
  PermissionResult,
  PermissionsModule,
} from '#native';
import { simulatedState } from '#simulator/state';

import { createSystemPrompt } from '../bridge/createSystemPrompt';
import { simulateModule } from '../bridge/simulateModule';
import { appState } from './appState';
import { location } from './location';
import { platform } from './platform';

/** From this API level on, Bluetooth has permissions of its own and needs no location. */
const NEARBY_DEVICES_SINCE = 31;

const GROUPS = {
  /** On iOS it stands for the leave to use Bluetooth. */
  bluetooth: ['android.permission.BLUETOOTH_SCAN', 'android.permission.BLUETOOTH_CONNECT'],
  location: [
    'android.permission.ACCESS_FINE_LOCATION',
    'android.permission.ACCESS_COARSE_LOCATION',
  ],
  phoneCalls: [
    'android.permission.READ_CALL_LOG',
    'android.permission.READ_CONTACTS',
    'android.permission.READ_PHONE_STATE',
  ],
} satisfies Record<string, AndroidPermission[]>;

export type PermissionGroup = keyof typeof GROUPS;

type Results = Partial<Record<AndroidPermission, PermissionResult>>;

/** A new phone lets the application use Bluetooth and location. Calls have to be asked for. */
const results = simulatedState<Results>('phone.permissions', () => ({
  'android.permission.BLUETOOTH_SCAN': 'granted',
  'android.permission.BLUETOOTH_CONNECT': 'granted',
}));
const notificationAccess = simulatedState('phone.notificationAccess', () => false);
const prompt = createSystemPrompt<AndroidPermission[], PermissionResult>('permissionPrompt');

const isGroup = (name: string): name is PermissionGroup => name in GROUPS;
const membersOf = (name: PermissionGroup | AndroidPermission): AndroidPermission[] =>
  isGroup(name) ? GROUPS[name] : [name];
const isAboutLocation = (permission: AndroidPermission) =>
  membersOf('location').includes(permission);

function resultOf(permission: AndroidPermission): PermissionResult {
  const result = results.get()[permission] ?? 'denied';
  if (!isAboutLocation(permission)) return result;

  // Whether location is granted is that module's to know.
  if (location.isAuthorized()) return 'granted';
  return result === 'granted' ? 'denied' : result;
}

/** Of a group, the first refusal. */
function statusOf(name: PermissionGroup | AndroidPermission): PermissionResult {
  const refusal = membersOf(name).find((permission) => resultOf(permission) !== 'granted');
  return refusal ? resultOf(refusal) : 'granted';
}

function set(name: PermissionGroup | AndroidPermission, result: PermissionResult) {
  for (const permission of membersOf(name)) {
    results.update((all) => ({ ...all, [permission]: result }));
    if (isAboutLocation(permission)) location.setAuthorized(result === 'granted');
  }
}

simulateModule<PermissionsModule>('Permissions', {
  check: async (permission) => resultOf(permission) === 'granted',

  async requestMultiple(asked) {
    const open = asked.filter((permission) => resultOf(permission) === 'denied');
    if (open.length > 0) {
      const answer = await prompt.ask(open);
      for (const permission of open) set(permission, answer);
    }
    return Object.fromEntries(asked.map((permission) => [permission, resultOf(permission)]));
  },
});

simulateModule<NotificationAccessModule>('NotificationAccess', {
  isGranted: async () => notificationAccess.get(),
  openSettings: async () => appState.leaveFor({ name: 'Settings', shows: 'Notification access' }),
});

export const permissions = {
  statusOf,
  /** As in the phone's settings. The application may ask again for what is "denied". */
  set,
  /** One question for all that a request has still to ask. */
  prompt: prompt.controls,

  allowBluetooth() {
    const { name, version } = platform.current();
    const isByLocation = name === 'android' && version < NEARBY_DEVICES_SINCE;
    return statusOf(isByLocation ? 'location' : 'bluetooth') === 'granted';
  },

  hasNotificationAccess: () => notificationAccess.get(),
  setNotificationAccess: (isGranted: boolean) => notificationAccess.set(isGranted),
};

import type {
  AndroidPermission,
  IosPermissionStatus,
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

/** From this API level on, Android asks the person for Bluetooth. */
const NEARBY_DEVICES_SINCE = 31;

/** From this API level on, Android refuses at once to let an application into all files. */
const PHOTOS_NEED_NONE_SINCE = 33;

/**
 * Whether Android ignores the request: some releases of Android 12 do that for the fine location
 * without the coarse one.
 */
const isIgnored = (permission: AndroidPermission, asked: AndroidPermission[]) =>
  permission === 'android.permission.ACCESS_FINE_LOCATION' &&
  !asked.includes('android.permission.ACCESS_COARSE_LOCATION') &&
  [31, 32].includes(platform.current().version);

const GROUPS = {
  /** On iOS this group stands for the permission to use Bluetooth. */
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
  camera: ['android.permission.CAMERA'],
  microphone: ['android.permission.RECORD_AUDIO'],
  calendar: ['android.permission.READ_CALENDAR'],
  /** On iOS this group stands for the photo library. */
  camera_roll: ['android.permission.WRITE_EXTERNAL_STORAGE'],
} satisfies Record<string, AndroidPermission[]>;

export type PermissionGroup = keyof typeof GROUPS;

const IOS_STATUSES = {
  granted: 'authorized',
  denied: 'undetermined',
  never_ask_again: 'denied',
} satisfies Record<PermissionResult, IosPermissionStatus>;

type Results = Partial<Record<AndroidPermission, PermissionResult>>;

/** What the person has allowed or refused. */
const results = simulatedState<Results>('phone.permissions', () => ({}));
const notificationAccess = simulatedState('phone.notificationAccess', () => false);
const prompt = createSystemPrompt<AndroidPermission[], PermissionResult>('permissionPrompt');

const isGroup = (name: string): name is PermissionGroup => name in GROUPS;
const membersOf = (name: PermissionGroup | AndroidPermission): AndroidPermission[] =>
  isGroup(name) ? GROUPS[name] : [name];
const isOutdated = (permission: AndroidPermission) =>
  permission === 'android.permission.WRITE_EXTERNAL_STORAGE' &&
  platform.current().name === 'android' &&
  platform.current().version >= PHOTOS_NEED_NONE_SINCE;
/** A new Android phone allows Bluetooth and location. All else has to be requested. */
const isAllowedAtFirst = (permission: AndroidPermission) =>
  platform.current().name === 'android' && membersOf('bluetooth').includes(permission);
const isAboutLocation = (permission: AndroidPermission) =>
  membersOf('location').includes(permission);

function resultOf(permission: AndroidPermission): PermissionResult {
  if (isOutdated(permission)) return 'never_ask_again';
  const result = results.get()[permission] ?? (isAllowedAtFirst(permission) ? 'granted' : 'denied');
  if (!isAboutLocation(permission)) return result;

  // The module for locations knows whether that permission is granted.
  if (location.isAuthorized()) return 'granted';
  return result === 'granted' ? 'denied' : result;
}

/**
 * The status of a permission or a group. A group is granted if all its permissions are. Otherwise
 * its first refusal counts.
 */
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

/** Asks the person, and stores the answer before the application is back in front. */
async function ask(open: AndroidPermission[]): Promise<void> {
  const answer = await prompt.ask(open);
  // iOS never asks again.
  const isFinal = platform.current().name === 'ios' && answer === 'denied';
  for (const permission of open) set(permission, isFinal ? 'never_ask_again' : answer);
}

async function askOnce(name: PermissionGroup): Promise<boolean> {
  if (statusOf(name) === 'denied') await appState.whileCovered(ask(membersOf(name)));
  return statusOf(name) === 'granted';
}

simulateModule<PermissionsModule>('Permissions', {
  check: async (permission) => resultOf(permission) === 'granted',

  async requestMultiple(asked) {
    const open = asked.filter(
      (permission) => resultOf(permission) === 'denied' && !isIgnored(permission, asked),
    );
    if (open.length > 0) await appState.whileCovered(ask(open));
    return Object.fromEntries(asked.map((permission) => [permission, resultOf(permission)]));
  },

  hasPermission: async (name) => IOS_STATUSES[statusOf(name)],

  promptForPermission: askOnce,
});

simulateModule<NotificationAccessModule>('NotificationAccess', {
  isGranted: async () => notificationAccess.get(),
  openSettings: async () => appState.leaveFor({ name: 'Settings', shows: 'Notification access' }),
});

export const permissions = {
  statusOf,
  /**
   * Changes a permission as in the phone's settings. The application may ask again for one that is
   * "denied".
   */
  set,
  /** The prompt. A request has one question for all its open permissions. */
  prompt: prompt.controls,

  /** Asks as iOS does at the first use, and answers whether the permission is granted. */
  askOnce,

  allowBluetooth() {
    const { name, version } = platform.current();
    const asksNobody = name === 'android' && version < NEARBY_DEVICES_SINCE;
    return asksNobody || statusOf('bluetooth') === 'granted';
  },
  /** Android only lets an application search that may use the location, while that is on. */
  allowSearch() {
    const isLocated = location.isEnabled() && location.isAuthorized();
    return permissions.allowBluetooth() && (platform.current().name === 'ios' || isLocated);
  },

  hasNotificationAccess: () => notificationAccess.get(),
  setNotificationAccess: (isGranted: boolean) => notificationAccess.set(isGranted),
};

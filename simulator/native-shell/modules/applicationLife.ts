/*
 * Connects the application with the simulated phone around it. Events flow inwards: changes of the
 * foreground, opened links and presses of the back button are passed on through `emit`, from the
 * moment the modules are made. Calls flow outwards through `callPhone`, which translates names
 * that libraries use into those of the phone's modules. The system decides under which names the
 * links and permissions appear.
 */
import type { IosPermission } from '#native';
import { simulatedPhone } from '#simulator/phone';

import { callPhone } from './callPhone';
import type { Device, NativeModules } from './Device';

/** iOS permissions by the library's names, with those of the simulated phone. */
const IOS_PERMISSIONS: Readonly<Record<string, IosPermission>> = {
  'ios.permission.CAMERA': 'camera',
  'ios.permission.PHOTO_LIBRARY': 'camera_roll',
  'ios.permission.MICROPHONE': 'microphone',
  'ios.permission.CALENDARS': 'calendar',
};

/**
 * The library calls a permission "denied" while the application may still ask for it, and
 * "blocked" once asking no longer helps. That is why `undetermined` becomes `denied`, and `denied`
 * becomes `blocked`.
 */
const IOS_STATUSES: Readonly<Record<string, string>> = {
  authorized: 'granted',
  undetermined: 'denied',
  denied: 'blocked',
};

/**
 * Modules for the way to and from other applications: the foreground, links, the back button,
 * permissions.
 */
export function lifeModules({ system, phone, emit }: Device): NativeModules {
  const ignore = () => {};
  // The state is read anew at each call, so the event and the answer to a question agree with the
  // phone at that moment.
  const state = () => ({ app_state: simulatedPhone.appState.current() });

  phone.listen('AppState', 'change', () => emit('appStateDidChange', state()));
  phone.listen('Links', 'url', (payload) => emit('url', payload));
  // The phone asks one handler, and the toolkit passes the press on to the application's own.
  globalThis.simulatedToolkit?.addBackHandler(() => {
    // True marks the press as handled. If none of the application's handlers takes it, the toolkit
    // calls `invokeDefaultBackPressHandler` below, which leaves the application.
    emit('hardwareBackPress');
    return true;
  });

  // One object serves both systems, since the toolkit's two link modules share most functions.
  const links = {
    openURL: (url: string) => callPhone(phone, 'Links.openURL', url),
    canOpenURL: (url: string) => callPhone(phone, 'Links.canOpenURL', url),
    getInitialURL: () => callPhone(phone, 'Links.getInitialURL'),
    openSettings: () => callPhone(phone, 'SystemSettings.openApplicationPage'),
    // The intent's name is ignored: whichever one is sent, the Bluetooth page opens.
    sendIntent: () => callPhone(phone, 'SystemSettings.openBluetoothPage'),
    addListener: ignore,
    removeListeners: ignore,
  };

  // For `ios.permission.CAMERA` the phone is asked about `camera`, and its `undetermined` comes
  // back as `denied`. A status that the table lacks gives undefined.
  const permissionStatus = async (permission: string) =>
    IOS_STATUSES[
      String(await callPhone(phone, 'Permissions.hasPermission', IOS_PERMISSIONS[permission]))
    ];

  return {
    AppState: {
      getConstants: () => ({ initialAppState: simulatedPhone.appState.current() }),
      getCurrentAppState: (answer: (current: object) => void) => answer(state()),
      addListener: ignore,
      removeListeners: ignore,
    },
    [system === 'ios' ? 'LinkingManager' : 'IntentAndroid']: links,
    HeadlessJsTaskSupport: {
      notifyTaskFinished() {
        throw new Error('Nothing keeps the application awake: its task has ended.');
      },
    },
    DeviceEventManager: {
      invokeDefaultBackPressHandler: () => globalThis.simulatedToolkit?.exitApp(),
    },
    ...(system === 'android'
      ? {
          PermissionsAndroid: {
            checkPermission: (name: string) => callPhone(phone, 'Permissions.check', name),
            requestMultiplePermissions: (names: string[]) =>
              callPhone(phone, 'Permissions.requestMultiple', names),
          },
        }
      : {
          RNPermissions: {
            check: permissionStatus,
            // The prompt's own answer is dropped. Reading the status afterwards gives the result
            // in the library's words, just as `check` does.
            async request(permission: string) {
              const name = IOS_PERMISSIONS[permission];
              await callPhone(phone, 'Permissions.promptForPermission', name);
              return permissionStatus(permission);
            },
          },
        }),
  };
}

import { simulatedPhone } from '#simulator/phone';

import { callPhone } from './callPhone';
import type { Device, NativeModules } from './Device';

/** The way to and from other applications: the foreground, links, the back button, permissions. */
export function lifeModules({ system, phone, emit }: Device): NativeModules {
  const ignore = () => {};
  const state = () => ({ app_state: simulatedPhone.appState.current() });

  phone.listen('AppState', 'change', () => emit('appStateDidChange', state()));
  phone.listen('Links', 'url', (payload) => emit('url', payload));
  // The phone asks one handler, and the toolkit hands the press on to those of the application.
  globalThis.simulatedToolkit?.addBackHandler(() => {
    emit('hardwareBackPress');
    return true;
  });

  const links = {
    openURL: (url: string) => callPhone(phone, 'Links.openURL', url),
    canOpenURL: (url: string) => callPhone(phone, 'Links.canOpenURL', url),
    getInitialURL: () => callPhone(phone, 'Links.getInitialURL'),
    openSettings: () => callPhone(phone, 'SystemSettings.openApplicationPage'),
    sendIntent: () => callPhone(phone, 'SystemSettings.openBluetoothPage'),
    addListener: ignore,
    removeListeners: ignore,
  };

  return {
    AppState: {
      getConstants: () => ({ initialAppState: simulatedPhone.appState.current() }),
      getCurrentAppState: (answer: (current: object) => void) => answer(state()),
      addListener: ignore,
      removeListeners: ignore,
    },
    [system === 'ios' ? 'LinkingManager' : 'IntentAndroid']: links,
    DeviceEventManager: {
      invokeDefaultBackPressHandler: () => globalThis.simulatedToolkit?.exitApp(),
    },
    ...(system === 'android' && {
      PermissionsAndroid: {
        checkPermission: (name: string) => callPhone(phone, 'Permissions.check', name),
        requestMultiplePermissions: (names: string[]) =>
          callPhone(phone, 'Permissions.requestMultiple', names),
      },
    }),
  };
}

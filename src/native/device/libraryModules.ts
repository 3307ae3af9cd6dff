import AsyncStorage from '@react-native-async-storage/async-storage';
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { AppState, Linking, PermissionsAndroid, Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

import type { AppStateModule, AppStateStatus } from '../modules/appState';
import type { ClockModule } from '../modules/clock';
import type { KeyValueStoreModule } from '../modules/keyValueStore';
import type { LinksModule } from '../modules/links';
import type { NetworkModule, NetworkStatus } from '../modules/network';
import type { PermissionsModule } from '../modules/permissions';
import type { PlatformModule } from '../modules/platform';
import type { SafeAreaModule } from '../modules/safeArea';
import type { SystemSettingsModule } from '../modules/systemSettings';
import { deviceFiles } from './deviceFiles';
import { devicePhotoLibrary } from './devicePhotoLibrary';
import { iosPermissions } from './iosPermissions';
import { tellChanges } from './tellChanges';

interface LibraryModule {
  module: object;
  events?: Record<string, (listener: (payload: unknown) => void) => () => void>;
}

const keyValueStore: LibraryModule = { module: AsyncStorage satisfies KeyValueStoreModule };

function toAppStateStatus(state: typeof AppState.currentState): AppStateStatus {
  return state === 'active' || state === 'background' ? state : 'inactive';
}

const appState: LibraryModule = {
  module: {
    get currentState() {
      return toAppStateStatus(AppState.currentState);
    },
  } satisfies AppStateModule,
  events: {
    change(listener) {
      const subscription = AppState.addEventListener('change', (state) =>
        listener(toAppStateStatus(state)),
      );
      return () => subscription.remove();
    },
  },
};

// The library would have an iPhone ask Google every minute.
NetInfo.configure({ reachabilityShouldRun: () => false });

function toNetworkStatus(state: NetInfoState): NetworkStatus {
  const generation = state.type === 'cellular' ? state.details.cellularGeneration : null;
  return {
    type: state.type,
    generation: generation ?? undefined,
    // A connected phone counts as online. Whether it reaches the internet is a guess: Android denies
    // it behind some VPNs, and iOS can't tell.
    isInternetReachable: state.type !== 'none',
  };
}

const network: LibraryModule = {
  module: { getStatus: async () => toNetworkStatus(await NetInfo.fetch()) } satisfies NetworkModule,
  events: {
    change(listener) {
      const hear = tellChanges(listener);
      return NetInfo.addEventListener((state) => hear(toNetworkStatus(state)));
    },
  },
};

const clock: LibraryModule = {
  module: {
    get timeZone() {
      return new Intl.DateTimeFormat().resolvedOptions().timeZone;
    },
  } satisfies ClockModule,
};

const platform: LibraryModule = {
  module: {
    name: Platform.OS === 'ios' ? 'ios' : 'android',
    version: Number.parseInt(String(Platform.Version), 10),
  } satisfies PlatformModule,
};

const safeArea: LibraryModule = {
  module: {
    getInsets: async () => initialWindowMetrics?.insets ?? { top: 0, right: 0, bottom: 0, left: 0 },
  } satisfies SafeAreaModule,
};

const links: LibraryModule = {
  module: {
    openURL: (url) => Linking.openURL(url),
    canOpenURL: (url) => Linking.canOpenURL(url),
    getInitialURL: async () => (await Linking.getInitialURL()) ?? null,
  } satisfies LinksModule,
  events: {
    url(listener) {
      const subscription = Linking.addEventListener('url', listener);
      return () => subscription.remove();
    },
  },
};

const permissions: LibraryModule = {
  module: {
    check: (permission) => PermissionsAndroid.check(permission),
    requestMultiple: (asked) => PermissionsAndroid.requestMultiple(asked),
    ...iosPermissions,
  } satisfies PermissionsModule,
};

const systemSettings: LibraryModule = {
  module: {
    openApplicationPage: () => Linking.openSettings(),
    openBluetoothPage: () => Linking.sendIntent('android.settings.BLUETOOTH_SETTINGS'),
  } satisfies SystemSettingsModule,
};

const files: LibraryModule = {
  /** The module is a getter, so that the library is only loaded at the first use. */
  get module() {
    return deviceFiles;
  },
};

const photoLibrary: LibraryModule = {
  /** The module is a getter, so that the library is only loaded at the first use. */
  get module() {
    return devicePhotoLibrary;
  },
};

/** Modules from libraries or the toolkit, adapted to their contracts. */
export const libraryModules = new Map([
  ['AppState', appState],
  ['Clock', clock],
  ['Files', files],
  ['KeyValueStore', keyValueStore],
  ['Links', links],
  ['Network', network],
  ['Permissions', permissions],
  ['PhotoLibrary', photoLibrary],
  ['Platform', platform],
  ['SystemSettings', systemSettings],
  ['SafeArea', safeArea],
]);

import AsyncStorage from '@react-native-async-storage/async-storage';
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { AppState, Platform, type AppStateStatus as ToolkitAppState } from 'react-native';

import type { AppStateModule, AppStateStatus } from '../modules/appState';
import type { ClockModule } from '../modules/clock';
import type { KeyValueStoreModule } from '../modules/keyValueStore';
import type { NetworkModule, NetworkStatus } from '../modules/network';
import type { PlatformModule } from '../modules/platform';

interface LibraryModule {
  module: object;
  events?: Record<string, (listener: (payload: unknown) => void) => () => void>;
}

const keyValueStore: LibraryModule = { module: AsyncStorage satisfies KeyValueStoreModule };

function toAppStateStatus(state: ToolkitAppState): AppStateStatus {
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

function toNetworkStatus(state: NetInfoState): NetworkStatus {
  const { type, isConnected, isInternetReachable } = state;
  const generation = state.type === 'cellular' ? state.details.cellularGeneration : null;
  // Reachability is unknown until the library's first probe: a connected phone counts as online.
  return {
    type,
    generation: generation ?? undefined,
    isInternetReachable: isInternetReachable ?? isConnected ?? true,
  };
}

const network: LibraryModule = {
  module: { getStatus: async () => toNetworkStatus(await NetInfo.fetch()) } satisfies NetworkModule,
  events: {
    change(listener) {
      // The library greets each listener with the present state, which is no change.
      let isGreeted = false;
      return NetInfo.addEventListener((state) => {
        if (isGreeted) listener(toNetworkStatus(state));
        isGreeted = true;
      });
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

/** The modules that a library or the toolkit provides, fitted to their contracts. */
export const libraryModules = new Map([
  ['AppState', appState],
  ['Clock', clock],
  ['KeyValueStore', keyValueStore],
  ['Network', network],
  ['Platform', platform],
]);

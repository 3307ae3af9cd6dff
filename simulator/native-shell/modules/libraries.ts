import { randomBytes } from 'node:crypto';

import { simulatedPhone } from '#simulator/phone';

import { callPhone } from './callPhone';
import type { Device, NativeModules } from './Device';

const ignore = () => {};

/** The one store that the application uses, which the library calls by its oldest names. */
function storage({ phone }: Device) {
  return {
    legacy_multiGet: async (keys: string[]) =>
      Object.entries(Object(await callPhone(phone, 'KeyValueStore.getMany', keys))),
    legacy_multiSet: (entries: [string, string][]) =>
      callPhone(phone, 'KeyValueStore.setMany', Object.fromEntries(entries)),
    legacy_multiRemove: (keys: string[]) => callPhone(phone, 'KeyValueStore.removeMany', keys),
    legacy_getAllKeys: () => callPhone(phone, 'KeyValueStore.getAllKeys'),
  };
}

function networkInformation({ phone, emit }: Device) {
  function state() {
    const isOnline = simulatedPhone.network.isOnline();
    return {
      type: isOnline ? 'wifi' : 'none',
      isConnected: isOnline,
      isInternetReachable: isOnline,
      details: isOnline ? { isConnectionExpensive: false } : null,
    };
  }
  phone.listen('Network', 'change', () => emit('netInfo.networkStatusDidChange', state()));
  return {
    configure: ignore,
    getCurrentState: async () => state(),
    addListener: ignore,
    removeListeners: ignore,
  };
}

function windowMetrics({ window }: Device) {
  const insets = simulatedPhone.safeArea.insets();
  return {
    insets,
    verticalCornerAdaptedInsets: insets,
    horizontalCornerAdaptedInsets: insets,
    frame: { x: 0, y: 0, ...window },
  };
}

/** The native halves of the libraries that the application uses. */
export function libraryModules(device: Device): NativeModules {
  const { phone } = device;
  const succeed = async () => {};

  return {
    RNAsyncStorage: storage(device),
    RNCNetInfo: networkInformation(device),
    RNCSafeAreaContext: {
      getConstants: () => ({ initialWindowMetrics: windowMetrics(device) }),
    },
    RNGetRandomValues: {
      getRandomBase64: (length: number) => randomBytes(length).toString('base64'),
    },
    ReactNativeKCKeepAwake: {
      activate: () => void callPhone(phone, 'KeepAwake.setKeptAwake', true),
      deactivate: () => void callPhone(phone, 'KeepAwake.setKeptAwake', false),
    },
    RNCWebViewModule: { shouldStartLoadWithLockIdentifier: ignore },
    VideoManager: {
      seekCmd: succeed,
      setPlayerPauseStateCmd: succeed,
      setSourceCmd: succeed,
      setVolumeCmd: succeed,
      setFullScreenCmd: succeed,
      getCurrentPosition: async () => 0,
    },
    RNSVGSvgViewModule: {
      toDataURL: (_tag: number, _options: object, answer: (url: string) => void) => answer(''),
    },
    RNSVGRenderableModule: {},
  };
}

import { fromUint8Array } from 'js-base64';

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

/** Android takes some VPNs for unreachable. On iOS the library asks Google, which isn't here. */
function networkInformation({ system, phone, emit }: Device) {
  function state() {
    const isOnline = simulatedPhone.network.isOnline();
    const connected = system === 'ios' ? 'wifi' : 'vpn';
    return {
      type: isOnline ? connected : 'none',
      isConnected: isOnline,
      ...(system === 'android' && { isInternetReachable: false }),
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

interface FoundFile {
  name: string;
  size: number;
  isDirectory: boolean;
}

/** The application's private files. The phone's own module keeps them. */
function files({ phone }: Device) {
  const call = async (name: string, ...args: unknown[]): Promise<unknown> =>
    callPhone(phone, `Files.${name}`, ...args);
  const directory = String(Reflect.get(Object(phone.findModule('Files')), 'documentsDirectory'));
  const describe = (path: string, { name, size, isDirectory }: FoundFile) => ({
    name,
    path,
    size,
    type: isDirectory ? 'directory' : 'file',
    mtime: 0,
    ctime: 0,
    mode: 0,
    originalFilepath: path,
  });

  return {
    getConstants: () => ({
      DocumentDirectoryPath: directory,
      FileTypeRegular: 'file',
      FileTypeDirectory: 'directory',
    }),
    exists: async (path: string) => (await call('find', path)) !== null,
    stat: async (path: string) => describe(path, Object(await call('find', path))),
    readDir: async (path: string) =>
      Array.from<FoundFile>(Object(await call('list', path))).map((found) =>
        describe(`${path}/${found.name}`, found),
      ),
    readFile: (path: string) => call('read', path),
    writeFile: (path: string, content: string) => call('write', path, content),
    moveFile: (from: string, to: string) => call('move', from, to),
    unlink: (path: string) => call('remove', path),
    mkdir: (path: string) => call('makeDirectory', path),
  };
}

/** The native halves of the libraries that the application uses. */
export function libraryModules(device: Device): NativeModules {
  const { phone } = device;
  const succeed = async () => {};

  return {
    RNAsyncStorage: storage(device),
    ReactNativeFs: files(device),
    RNCNetInfo: networkInformation(device),
    RNCSafeAreaContext: {
      getConstants: () => ({ initialWindowMetrics: windowMetrics(device) }),
    },
    RNGetRandomValues: {
      getRandomBase64: (length: number) =>
        fromUint8Array(Uint8Array.from({ length }, () => Math.random() * 256)),
    },
    ReactNativeKCKeepAwake: {
      activate: () => void callPhone(phone, 'KeepAwake.setKeptAwake', true),
      deactivate: () => void callPhone(phone, 'KeepAwake.setKeptAwake', false),
    },
    RNCWebViewModule: { shouldStartLoadWithLockIdentifier: ignore },
    VideoManager: {
      seekCmd: async (tag: number, seconds: number) =>
        callPhone(phone, 'VideoPlayback.seek', String(tag), seconds),
      setPlayerPauseStateCmd: async (tag: number, paused: boolean) =>
        callPhone(phone, 'VideoPlayback.setPaused', String(tag), paused),
      setSourceCmd: async (tag: number, source?: { uri: string }) =>
        callPhone(phone, 'VideoPlayback.setSource', String(tag), source?.uri ?? ''),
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

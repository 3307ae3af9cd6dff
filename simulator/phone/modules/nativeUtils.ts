import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { toUint8Array } from 'js-base64';

import type { NativeUtilsModule, PlatformName } from '#native';
import { findClip } from '#simulator/cloud';
import { simulatedState } from '#simulator/state';
import { readZip } from '#simulator/zip';

import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import {
  AIW_CACHES,
  DOCUMENTS,
  entryAt,
  fileAt,
  filesIn,
  fromBytes,
  makeDirectory,
  removeEntry,
  storeFile,
} from './files/fileStore';
import { platform } from './platform';
import { screenSwitches } from './screen';

const batteryState = simulatedState('phone.battery', () => ({ level: 80, isCharging: false }));

const captions = simulatedState('phone.captions', () => false);

/** The bytes of a file. Films have none of their own here. */
function bytesAt(path: string): Uint8Array {
  const { content, size, shows } = fileAt(path);
  return content === undefined
    ? new TextEncoder().encode(`${shows} ${size}`)
    : toUint8Array(content);
}

function unzip(archivePath: string, directory: string) {
  const files = readZip(bytesAt(archivePath));
  const isOutside = files.some(([path]) => path.startsWith('/') || path.split('/').includes('..'));
  if (isOutside) throw nativeError('EACCES');
  makeDirectory(directory);
  for (const [path, content] of files) {
    const to = `${directory}/${path}`;
    makeDirectory(to.slice(0, to.lastIndexOf('/')));
    storeFile(to, fromBytes(content));
  }
}

function hideBar(name: PlatformName, isHidden: boolean) {
  if (platform.current().name !== name) throw nativeError('UNSUPPORTED');
  screenSwitches.hideSystemBar(isHidden);
}

simulateModule<NativeUtilsModule>(
  'NativeUtils',
  {
    getDocumentDirectoryPath: async () => DOCUMENTS,
    async getDomainAbsoluteStoragePath() {
      makeDirectory(`${DOCUMENTS}/brask`);
      return `${DOCUMENTS}/brask`;
    },
    async getAiwCachesDirectoryPath() {
      makeDirectory(AIW_CACHES);
      return AIW_CACHES;
    },
    exists: async (path) => entryAt(path) !== undefined,
    mkdir: async (path) => makeDirectory(path),
    writeFile: async (path, content) => storeFile(path, fromBytes(toUint8Array(content))),
    async unlink(path) {
      if (entryAt(path) === undefined) throw nativeError('ENOENT');
      removeEntry(path);
    },
    async deleteRecordedVideos(directory) {
      for (const [path] of filesIn(directory)) removeEntry(path);
      return true;
    },
    async getVideoDuration(path) {
      const films = filesIn(path);
      if (films.length === 0) throw nativeError('ENOENT');
      return films.reduce((sum, [at, { shows = at }]) => sum + findClip(shows).seconds, 0);
    },

    getFileMD5Checksum: async (path) => bytesToHex(md5(bytesAt(path))),
    unzipFile: async (archivePath, directory) => unzip(archivePath, directory),

    isCharging: async () => batteryState.get().isCharging,
    getBatteryLevel: async () => batteryState.get().level,

    areClosedCaptionsEnabled: async () => captions.get(),

    toggleScreenWake: async (isKeptAwake) => screenSwitches.keepAwake(isKeptAwake),
    lockOrientationLandscape: async () => screenSwitches.lockOrientation('landscape'),
    lockOrientationPortrait: async () => screenSwitches.lockOrientation('portrait'),
    hideNavigationBar: async () => hideBar('android', true),
    showNavigationBar: async () => hideBar('android', false),
    setPrefersHomeIndicatorAutoHidden: async (isHidden) => hideBar('ios', isHidden),
  },
  {
    subjectOf: (path) => (typeof path === 'string' ? path : undefined),
    extras: ['getAiwCachesDirectoryPath', 'areClosedCaptionsEnabled'],
  },
);

/** The phone's battery. */
export const battery = {
  level: () => batteryState.get().level,
  isCharging: () => batteryState.get().isCharging,
  setLevel: (level: number) => batteryState.update((before) => ({ ...before, level })),
  setCharging: (isCharging: boolean) =>
    batteryState.update((before) => ({ ...before, isCharging })),
};

/** The phone's setting for captions in all applications. */
export const closedCaptions = { areEnabled: captions.get, enable: captions.set };

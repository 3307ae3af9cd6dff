import { toUint8Array } from 'js-base64';

import type { NativeUtilsModule, PlatformName } from '#native';
import { findClip } from '#simulator/cloud';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import {
  DOCUMENTS,
  entryAt,
  filesIn,
  fromBytes,
  makeDirectory,
  removeEntry,
  storeFile,
} from './files/fileStore';
import { platform } from './platform';
import { screenSwitches } from './screen';

const batteryState = simulatedState('phone.battery', () => ({ level: 80, isCharging: false }));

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

    isCharging: async () => batteryState.get().isCharging,
    getBatteryLevel: async () => batteryState.get().level,

    toggleScreenWake: async (isKeptAwake) => screenSwitches.keepAwake(isKeptAwake),
    lockOrientationLandscape: async () => screenSwitches.lockOrientation('landscape'),
    lockOrientationPortrait: async () => screenSwitches.lockOrientation('portrait'),
    hideNavigationBar: async () => hideBar('android', true),
    showNavigationBar: async () => hideBar('android', false),
    setPrefersHomeIndicatorAutoHidden: async (isHidden) => hideBar('ios', isHidden),
  },
  { subjectOf: (path) => (typeof path === 'string' ? path : undefined) },
);

/** The phone's own. */
export const battery = {
  level: () => batteryState.get().level,
  isCharging: () => batteryState.get().isCharging,
  setLevel: (level: number) => batteryState.update((before) => ({ ...before, level })),
  setCharging: (isCharging: boolean) =>
    batteryState.update((before) => ({ ...before, isCharging })),
};

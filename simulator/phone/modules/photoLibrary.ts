import type { PhotoLibraryModule } from '#native';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import { fileAt, type StoredFile } from './files/fileStore';
import { permissions } from './permissions';
import { platform } from './platform';

/** From this API level on, an application saves its own pictures without asking. */
const OPEN_SINCE = 29;

interface Photo extends StoredFile {
  name: string;
}

const photos = simulatedState<readonly Photo[]>('phone.photoLibrary', () => []);

function isOpen() {
  const { name, version } = platform.current();
  if (name === 'android' && version >= OPEN_SINCE) return true;
  return permissions.statusOf('camera_roll') === 'granted';
}

simulateModule<PhotoLibraryModule>(
  'PhotoLibrary',
  {
    async save(path) {
      if (!isOpen()) throw nativeError('PERMISSION_DENIED');
      const photo = { name: path.slice(path.lastIndexOf('/') + 1), ...fileAt(path) };
      photos.update((all) => [...all, photo]);
    },
  },
  { subjectOf: (path) => (typeof path === 'string' ? path : undefined) },
);

export const photoLibrary = {
  photos: () => photos.get(),
};

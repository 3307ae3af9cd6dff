import { CameraRoll } from '@react-native-camera-roll/camera-roll';

import type { PhotoLibraryModule } from '../modules/photoLibrary';

export const devicePhotoLibrary: PhotoLibraryModule = {
  async save(path) {
    await CameraRoll.saveAsset(`file://${path}`, { type: 'photo' });
  },
};

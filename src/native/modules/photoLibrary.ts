import { nativeModule } from '../nativeModule';

/** The phone's photo library, which other applications can read too. */
export interface PhotoLibraryModule {
  /** Copies a private file to the library. This needs the permission "camera_roll". */
  save(path: string): Promise<void>;
}

export const PhotoLibrary = nativeModule<PhotoLibraryModule>('PhotoLibrary');

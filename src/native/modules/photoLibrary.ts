import { nativeModule } from '../nativeModule';

/** Where the phone keeps the person's photos, for other applications too. */
export interface PhotoLibraryModule {
  /** Copies a private file there. It needs the permission "camera_roll". */
  save(path: string): Promise<void>;
}

export const PhotoLibrary = nativeModule<PhotoLibraryModule>('PhotoLibrary');

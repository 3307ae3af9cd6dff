import { nativeModule } from '../nativeModule';

export interface PersonDetectionModule {
  /**
   * What the camera sees of a body, as JSON. It's a list of 14 points in the order of
   * `#native/camera-picture`, each with `maxPoint` (x and y as fractions of the picture) and
   * `maxConfidence` (from 0 to 1).
   */
  getPoseKeyPoints(): Promise<string>;
}

export const PersonDetection = nativeModule<PersonDetectionModule>('PersonDetection');

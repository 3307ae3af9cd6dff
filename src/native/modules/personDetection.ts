import { nativeModule } from '../nativeModule';

export interface PersonDetectionModule {
  /**
   * JSON of what the camera sees of a body: a list of 14 points in the order of
   * `#native/camera-picture`, each with `maxPoint` (x and y, in fractions of the picture) and
   * `maxConfidence` (from 0 to 1).
   */
  getPoseKeyPoints(): Promise<string>;
}

export const PersonDetection = nativeModule<PersonDetectionModule>('PersonDetection');

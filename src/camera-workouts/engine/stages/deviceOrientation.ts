import { DeviceOrientationManager } from '#native';

export const deviceOrientation = {
  lockOrientationToPortrait: () => DeviceOrientationManager.lockOrientation('portrait'),
  /**
   * The orientation is always the same, as the phone stands on the long side that its camera needs.
   */
  lockOrientationToLandscape: () => DeviceOrientationManager.lockOrientation('landscapeRight'),
};

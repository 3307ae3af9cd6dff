import { DeviceOrientationManager } from '#native';

export const deviceOrientation = {
  lockOrientationToPortrait: () => DeviceOrientationManager.lockOrientation('portrait'),
  /** Always the same way round: the phone stands on one of its long sides, and its camera is there. */
  lockOrientationToLandscape: () => DeviceOrientationManager.lockOrientation('landscapeRight'),
};

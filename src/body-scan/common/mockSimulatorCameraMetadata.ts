import type { TwirlCameraMetadata } from '#native';

/** Camera data for a simulator, which has no camera. The values mean nothing. */
export const mockSimulatorCameraMetadata: TwirlCameraMetadata = {
  iso: 6,
  aperture: 12,
  exposureDurationSeconds: 0.53535,
  lowLightMode: false,
  capture: {
    avgRaw: { gamma: -2.032, beta: 1.2332, alpha: -1.11331 },
    orientationMetadata: {
      rotationMatrix: [
        [123, -45, 5],
        [-0.02242, -12.4, 99],
        [12, -12, -0.31],
      ],
      eulerDegrees: [1233.023, 65, 6.111],
      gravity: [-3, -0.032, 0.23],
      quaternions: [0.1224, 0.5, 12, 5],
    },
    avgCalcDurationMs: 134,
  },
};

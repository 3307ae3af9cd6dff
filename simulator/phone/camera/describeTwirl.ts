/*
 * Builds the metadata that accompanies frames and films. The camera's orientation is derived from
 * the phone's current simulated angle, while the film's report is worked out from its length
 * alone, plus whatever the caller found.
 */
import type { TwirlCameraMetadata, TwirlVideo } from '#native';

import { angle } from '../modules/angle';

const FRAMES_PER_SECOND = 30;
/** How many pictures a second the search for a person analyzes. */
const LOOKS_PER_SECOND = 2;

export function describeCamera(): TwirlCameraMetadata {
  const { degrees } = angle.current();
  // The trigonometric functions need radians, while `beta` and `eulerDegrees` stay in degrees. At
  // 0 degrees, `beta` is 90, the matrix is the identity and gravity points straight down the y
  // axis.
  const lean = (degrees * Math.PI) / 180;
  const [cos, sin] = [Math.cos(lean), Math.sin(lean)];

  return {
    iso: 64,
    aperture: 1.8,
    exposureDurationSeconds: 0.008,
    lowLightMode: false,
    capture: {
      avgRaw: { alpha: 0, beta: 90 - degrees, gamma: 0 },
      orientationMetadata: {
        rotationMatrix: [
          [1, 0, 0],
          [0, cos, -sin],
          [0, sin, cos],
        ],
        eulerDegrees: [-degrees, 0, 0],
        gravity: [0, -cos, -sin],
        quaternions: [Math.cos(lean / 2), -Math.sin(lean / 2), 0, 0],
      },
      avgCalcDurationMs: 12,
    },
  };
}

/** The reports of the search and the turn. */
export function describeFilm(ms: number, found: object): TwirlVideo['sessionMetadata'] {
  // Rounded up, so a started interval counts: 2400 ms gives 5 looks, at 0, 500, 1000, 1500 and
  // 2000 ms, beside 72 frames.
  const looks = Math.ceil((ms / 1000) * LOOKS_PER_SECOND);
  return {
    schemaVersion: '1.0',
    processingMetadata: {
      frameCount: Math.round((ms / 1000) * FRAMES_PER_SECOND),
      processedFrames: Array.from({ length: looks }, (_, index) => ({
        atMs: (index * 1000) / LOOKS_PER_SECOND,
      })),
    },
    algorithmMetadata: { ...found },
    captureResultParams: { durationMs: ms },
  };
}

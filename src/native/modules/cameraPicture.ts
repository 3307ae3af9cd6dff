import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';

// For `#native/camera-picture`: a phone's own camera view shows what it sees by itself.

const Picture = v.object({
  /**
   * Head, neck, then shoulder, elbow and wrist, right and left, then hip, knee and ankle, right and
   * left. Places are fractions of the picture. None while the camera is off.
   */
  points: v.array(v.object({ x: v.number(), y: v.number(), confidence: v.number() })),
  /** From 0, dark, to 1. */
  light: v.number(),
});

export type CameraPicture = v.InferOutput<typeof Picture>;

export interface CameraPictureEvents {
  picture: CameraPicture;
}

export const onCameraPicture = nativeEvent<CameraPicture>('CameraPicture', 'picture', Picture);

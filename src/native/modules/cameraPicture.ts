import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';

// What the camera sees, for `#native/camera-picture`. On a phone, the camera's own view shows this.

const Picture = v.object({
  /**
   * The points of a body: head and neck, then right shoulder, elbow and wrist, the same on the
   * left, then right hip, knee and ankle, and the same on the left. Positions are fractions of the
   * picture. The list is empty while the camera is off.
   */
  points: v.array(v.object({ x: v.number(), y: v.number(), confidence: v.number() })),
  /** The brightness, from 0 for dark to 1. */
  light: v.number(),
});

export type CameraPicture = v.InferOutput<typeof Picture>;

export interface CameraPictureEvents {
  picture: CameraPicture;
}

export const onCameraPicture = nativeEvent<CameraPicture>('CameraPicture', 'picture', Picture);

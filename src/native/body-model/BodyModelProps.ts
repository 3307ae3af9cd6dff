import type { StyleProp, ViewStyle } from 'react-native';

/** Where the three files lie on the phone, and how they are shown. */
export interface NativeBodyModelProps {
  /** Three 32-bit floats for each vertex, in metres: to the right, up, and to the front. */
  vertices: string;
  /**
   * Two 16-bit counts, of triangles and of vertices. Then the three vertices of each triangle, and each
   * vertex's place in the texture.
   */
  triangles: string;
  /** A bitmap. Without it the model has one plain tone. */
  texture?: string;
  /** A still model can't be turned, and the screen reader passes over it. */
  isStill?: boolean;
  /** What the screen reader calls the control that turns it. */
  accessibilityLabel?: string;
  /** One of these two is called, once for each model. */
  onDrawn?: () => void;
  onError?: (error: Error) => void;
  /** The model has no size of its own. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export class BodyModelError extends Error {
  override name = 'BodyModelError';

  constructor(
    /** The files make no model, or the phone hasn't drawn it. */
    readonly code: 'FILES' | 'DRAWING',
    message: string,
  ) {
    super(message);
  }
}

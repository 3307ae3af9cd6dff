import type { StyleProp, ViewStyle } from 'react-native';

/** The paths of the model's three files on the phone, and how to show them. */
export interface NativeBodyModelProps {
  /**
   * The file of vertices. Each has three 32-bit floats in meters: to the right, up, and to the
   * front.
   */
  vertices: string;
  /**
   * The file of triangles. It begins with two 16-bit counts, of triangles and of vertices. Then
   * come the three vertices of each triangle, and each vertex's place in the texture.
   */
  triangles: string;
  /** The texture, a bitmap. Without it the model has a single color. */
  texture?: string;
  /** Whether the model can't be turned. Screen readers then skip it. */
  isStill?: boolean;
  /** The name of the control that turns the model, for screen readers. */
  accessibilityLabel?: string;
  /** For each model, either this or `onError` is called once. */
  onDrawn?: () => void;
  onError?: (error: Error) => void;
  /** The style, which has to set a size, as the model has none. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export class BodyModelError extends Error {
  override name = 'BodyModelError';

  constructor(
    /**
     * Why it failed. "FILES" means that the files contain no valid model, and "DRAWING" that the
     * phone couldn't draw it.
     */
    readonly code: 'FILES' | 'DRAWING',
    message: string,
  ) {
    super(message);
  }
}

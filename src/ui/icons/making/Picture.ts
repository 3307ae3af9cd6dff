import type { FunctionComponent } from 'react';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

export interface PictureProps {
  /**
   * The width in points, or relative to the parent ("100%"). If only one measure is given, the
   * proportions stay.
   */
  width?: number | string;
  height?: number | string;
  /** The position in a box with other proportions: "xMinYMin meet" is the top left. */
  preserveAspectRatio?: string;
  opacity?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** The picture's description. Without one, the screen reader skips it. */
  accessibilityLabel?: string;
}

export interface IconProps extends PictureProps {
  /** The color that replaces the icon's own. */
  color?: ColorValue;
  /** Another name for `color`. */
  fill?: ColorValue;
  /** The color of the area inside the lines, as in the selected tab's icon. */
  interior?: ColorValue;
}

export type Picture = FunctionComponent<PictureProps>;
export type Icon = FunctionComponent<IconProps>;

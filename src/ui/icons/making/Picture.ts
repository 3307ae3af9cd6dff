import type { FunctionComponent } from 'react';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

export interface PictureProps {
  /** Points, or a share of the parent ("100%"). One measure alone keeps the proportions. */
  width?: number | string;
  height?: number | string;
  /** Where it stands in a box of other proportions: "xMinYMin meet" is the top left. */
  preserveAspectRatio?: string;
  opacity?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** Without one, the screen reader passes over the picture. */
  accessibilityLabel?: string;
}

export interface IconProps extends PictureProps {
  /** Replaces the icon's own colour. */
  color?: ColorValue;
  /** Another name for `color`. */
  fill?: ColorValue;
  /** Colours what the lines enclose, as in the chosen tab's icon. */
  interior?: ColorValue;
}

export type Picture = FunctionComponent<PictureProps>;
export type Icon = FunctionComponent<IconProps>;

import type { ColorValue, DimensionValue } from 'react-native';

import type { PictureProps } from '../making/Picture';

export interface AnimationProps extends Pick<
  PictureProps,
  'style' | 'testID' | 'accessibilityLabel'
> {
  width?: DimensionValue;
  height?: DimensionValue;
  color?: ColorValue;
}

/** The size of an animation, which is square unless the caller gives both measures. */
export function squareOf(
  width: DimensionValue | undefined,
  height: DimensionValue | undefined,
  natural: number,
) {
  if (width !== undefined && height !== undefined) return { width, height };
  return height === undefined
    ? { width: width ?? natural, aspectRatio: 1 }
    : { height, aspectRatio: 1 };
}

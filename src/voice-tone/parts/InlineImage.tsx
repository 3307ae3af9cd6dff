import { memo } from 'react';
import { Image, type ImageProps } from 'react-native';

import { isAndroid } from '#native';
import type { Icon, IconProps } from '#ui/icons';

interface InlineImageProps {
  SVG: Icon;
  svgProps?: IconProps;
  /** The same picture in pixels, for Android. Without it, Android shows the drawing. */
  imageProps?: ImageProps;
}

/** A small picture within a line of text. Android can only draw pixels there. */
export const InlineImage = memo(function InlineImage({
  SVG,
  svgProps,
  imageProps,
}: InlineImageProps) {
  if (isAndroid() && imageProps) return <Image {...imageProps} testID="png-image" />;
  return <SVG {...svgProps} testID="svg-image" />;
});

import { StyleSheet, type TextStyle } from 'react-native';

import {
  cornerRadius,
  minTouchSize,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectForMireoLite,
  selectNumberForMireoLite,
  selectStyleForMireoLite,
} from '#ui/tokens';

export type ButtonSize = 'small' | 'medium' | 'large';

function buttonSize(height: number, sides: number, caption: TextStyle) {
  const slop = (minTouchSize - height) / 2;
  const space = (height - rivuzeFontsV2.h5.lineHeight) / 2;

  return {
    hitSlop: { top: slop, bottom: slop },
    ...StyleSheet.create({
      content: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        gap: rivuzeSpacing.small,
        minHeight: height,
        paddingLeft: sides,
        paddingRight: sides,
        // The lite look moves the text up by a point. The regular one needs that point for a
        // border.
        paddingTop: space - 1,
        paddingBottom: selectNumberForMireoLite(space + 1, space - 1),
      },
      caption: { ...caption, flexShrink: 1, textAlign: 'center' },
      corners: { borderRadius: selectNumberForMireoLite(height / 2, cornerRadius) },
      roundedCorners: { borderRadius: height / 2 },
    }),
  };
}

const { h5, filterButtonSmall, buttonLinkBase } = rivuzeFontsV2;

export const buttonSizes = selectForMireoLite(
  { small: buttonSize(32, 16, h5), medium: buttonSize(40, 20, h5), large: buttonSize(40, 20, h5) },
  {
    small: buttonSize(32, 16, filterButtonSmall),
    medium: buttonSize(40, 20, filterButtonSmall),
    large: buttonSize(48, 20, buttonLinkBase),
  },
);

/** An icon has space of its own, so the lite look moves it closer to the edge. */
export const iconSpacing = StyleSheet.create({
  before: selectStyleForMireoLite({ paddingLeft: 14, paddingRight: 16 }, {}),
  after: selectStyleForMireoLite({ paddingLeft: 16, paddingRight: 14 }, {}),
});

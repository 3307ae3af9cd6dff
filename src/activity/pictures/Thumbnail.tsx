/*
 * Draws a sport's shape in the middle of a square view. The ground picks the look: on light the
 * shape sits on a round disc, and on dark there is no disc, so the shape may fill more of the
 * square. With a label the picture is an image to screen readers, and without one it's hidden from
 * them.
 */
import { StyleSheet, View } from 'react-native';

import { pictureTones, type PictureProps } from '#ui/icons';
import { minTouchSize, rivuzeColorsV2 } from '#ui/tokens';

import { SHAPES, type ShapeName } from './shapes';

/** The background that a thumbnail is made for. */
export type Ground = 'light' | 'dark';

/**
 * The share is the shape's part of the side: in a square of 100, it's 58 wide on light and 86 on
 * dark.
 */
const LOOKS = {
  light: { disc: pictureTones.activity.disc, line: pictureTones.activity.main, share: 0.58 },
  dark: { disc: undefined, line: rivuzeColorsV2.coreWhite, share: 0.86 },
};
const LINE_WIDTH = 1.6;

interface ThumbnailProps extends PictureProps {
  shape: ShapeName;
  ground: Ground;
}

/** A square picture. Its size is the smaller of the measures that are given in points. */
export function Thumbnail(props: ThumbnailProps) {
  const { shape, ground, width, height, opacity, style, testID, accessibilityLabel } = props;
  // Measures such as '100%' are dropped, as Math.min would turn them into NaN. A width of 60 with
  // a height of 40 gives 40.
  const measures = [width, height].filter((measure) => typeof measure === 'number');
  const side = measures.length > 0 ? Math.min(...measures) : minTouchSize;
  const { disc, line, share } = LOOKS[ground];
  const Shape = SHAPES[shape];

  return (
    <View
      testID={testID}
      {...(accessibilityLabel
        ? { accessible: true, role: 'img', 'aria-label': accessibilityLabel }
        : { 'aria-hidden': true })}
      style={[
        styles.disc,
        { width: side, height: side, borderRadius: side / 2, backgroundColor: disc, opacity },
        style,
      ]}
    >
      <Shape
        width={side * share}
        height={side * share}
        color={line}
        fill="none"
        strokeWidth={LINE_WIDTH}
      />
    </View>
  );
}

const styles = StyleSheet.create({ disc: { alignItems: 'center', justifyContent: 'center' } });

/*
 * Draws a box above its parent with a segment's times, color, title and duration. The box is
 * centered on `x` and then pushed back inside the parent's width. Its own width starts as an
 * estimate and is replaced once the layout reports the real one, which corrects the position.
 * Screen readers skip it, because the chart puts the picked segment into its own value text.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  createNumberLockupFormatPropsDurationHrMinOrMinOrS,
  RivuzeNumberLockup,
} from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { hourMinuteMeridiem } from '../hourMinuteMeridiem';
import { getString } from '../strings';
import type { Segment } from './segments';

interface SegmentPopoverProps {
  /**
   * The segment's place in the lanes isn't needed here, as the caller has already turned it into
   * `x`.
   */
  segment: Pick<Segment, 'color' | 'duration' | 'endTime' | 'startTime' | 'title'>;
  /** The center of the popover. It's moved if the parent is too narrow. */
  x: number;
  /**
   * Has to be measured from the same left edge as `x`, so it includes the space for the lanes'
   * names.
   */
  parentWidth: number;
}

const USUAL_WIDTH = 188;
const MARK = 10;

/** Details of a segment. They show above the parent, where the finger doesn't hide them. */
export function SegmentPopover({ segment, x, parentWidth }: SegmentPopoverProps) {
  const [width, setWidth] = useState(USUAL_WIDTH);
  // With a width of 188 in a parent of 358, an `x` of 350 gives 256, which is cut to 170 so that
  // the right edge fits. An `x` of 60 gives -34, which becomes 0. The outer `Math.max` wins if the
  // box is wider than the parent, so its left edge stays visible.
  const left = Math.max(0, Math.min(x - width / 2, parentWidth - width));
  // A time that can't be parsed becomes the placeholder for missing data.
  const start = hourMinuteMeridiem(segment.startTime);
  const end = hourMinuteMeridiem(segment.endTime);

  return (
    <View style={styles.above} aria-hidden>
      <View
        testID="hypnogram-popover"
        style={[styles.popover, { left }]}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        <RivuzeText style={styles.times}>{getString('time_range', { start, end })}</RivuzeText>
        <View style={styles.row}>
          <View style={[styles.mark, { backgroundColor: segment.color }]} />
          <RivuzeText numberOfLines={1} style={styles.title}>
            {segment.title}
          </RivuzeText>
          <RivuzeNumberLockup
            size="base"
            linesOfText={1}
            {...createNumberLockupFormatPropsDurationHrMinOrMinOrS(segment.duration)}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  above: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: '100%',
    alignItems: 'flex-start',
    paddingBottom: rivuzeSpacing.small,
    pointerEvents: 'none',
  },
  popover: {
    ...rivuzeShadowsV2.shadow200,
    maxWidth: '100%',
    alignItems: 'center',
    paddingHorizontal: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.small,
    borderRadius: cornerRadius,
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core300,
    backgroundColor: rivuzeColorsV2.primaryBackground,
  },
  times: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.core800 },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: rivuzeSpacing.small, maxWidth: '100%' },
  mark: { width: MARK, height: MARK, borderRadius: rivuzeSpacing.micro },
  title: { flexShrink: 1 },
});

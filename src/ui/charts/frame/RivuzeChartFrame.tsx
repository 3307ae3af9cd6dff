import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Svg } from 'react-native-svg';

import { safeGetPhoneWidth } from '#ui/base';
import { rivuzeSpacing } from '#ui/tokens';

import { ChartContext } from './chartContext';
import { type Extent, type Insets, layOutChart } from './layOutChart';
import { type LegendEntry, LegendRow } from './LegendRow';
import { useRegister } from './useRegister';

export interface RivuzeChartFrameProps {
  height: number;
  /** The chart's width. By default, it fills the available width. */
  width?: number;
  /**
   * The padding around the plot, with room for labels and the legend. Sides that aren't named have
   * none.
   */
  padding?: number | Partial<Insets>;
  /**
   * Space in the plot before the first x and after the last: one number for both, or one for each.
   */
  domainPadding?: number | readonly [number, number];
  /** The range of the values. Without a limit, the chart covers all that the layers show. */
  domain?: Extent;
  ignoresTouches?: boolean;
  /** The chart's description. Without it, the screen reader skips everything except the legend. */
  accessibilityLabel?: string;
  testID?: string;
  children?: ReactNode;
}

const USUAL_PADDING = 50;

function toInsets(padding: number | Partial<Insets>): Insets {
  if (typeof padding === 'number') {
    return { top: padding, right: padding, bottom: padding, left: padding };
  }
  const { top = 0, right = 0, bottom = 0, left = 0 } = padding;
  return { top, right, bottom, left };
}

/** Draws layers over each other, with the same coordinates. */
export function RivuzeChartFrame({
  height,
  width: givenWidth,
  padding = USUAL_PADDING,
  domainPadding = 0,
  domain = {},
  ignoresTouches = false,
  accessibilityLabel,
  testID,
  children,
}: RivuzeChartFrameProps) {
  const [measuredWidth, setMeasuredWidth] = useState(safeGetPhoneWidth);
  const [extents, addExtent] = useRegister<Extent>();
  const [legend, addLegendEntry] = useRegister<LegendEntry>();

  const width = givenWidth ?? measuredWidth;
  const layout = layOutChart({
    width,
    height,
    padding: toInsets(padding),
    domainPadding:
      typeof domainPadding === 'number' ? [domainPadding, domainPadding] : domainPadding,
    domain,
    extents,
  });

  return (
    <View
      testID={testID}
      style={[{ width: givenWidth ?? '100%', height }, ignoresTouches && styles.untouchable]}
      onLayout={({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width)}
    >
      <View
        style={StyleSheet.absoluteFill}
        {...(accessibilityLabel
          ? { accessible: true, role: 'img', accessibilityLabel }
          : { 'aria-hidden': true })}
      >
        <ChartContext value={{ ...layout, addExtent, addLegendEntry }}>
          <Svg width={width} height={height}>
            {children}
          </Svg>
        </ChartContext>
      </View>
      <LegendRow entries={legend} style={styles.legend} />
    </View>
  );
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  legend: { marginHorizontal: rivuzeSpacing.outsideGutter },
});

import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';

import { useSafeWindowDimensions } from '#ui/base';
import { calcCardSize } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { SCORE_RANGE_NAMES, SCORE_RANGE_TABLE, titleOfRange } from './bands';

interface GradientStop {
  offset: number;
  color: string;
}

const RANGES = SCORE_RANGE_NAMES.map((name) => SCORE_RANGE_TABLE[name]);

const gradientOf = (range: (typeof RANGES)[number] | undefined): GradientStop[] =>
  range
    ? [
        { offset: 0, color: range.GRADIENT_START_COLOR },
        { offset: 1, color: range.GRADIENT_END_COLOR },
      ]
    : [];

/** The colors of each range: the end of the one before, its own, and the beginning of the next. */
const SCORE_RANGES_GRADIENTS = RANGES.map((range, index) => ({
  left: gradientOf(RANGES[index - 1]).slice(-1),
  middle: gradientOf(range),
  right: gradientOf(RANGES[index + 1]).slice(0, 1),
}));

function Gradient({ stops }: { stops: readonly GradientStop[] }) {
  // In a browser, all drawings share their ids, so this one has to be unique.
  const id = `range-${useId().replace(/\W/g, '')}`;

  return (
    <Svg width="100%" height="100%" preserveAspectRatio="none">
      <Defs>
        <LinearGradient id={id} x1="0%" y1="0%" x2="100%" y2="0%">
          {stops.map(({ offset, color }) => (
            <Stop key={offset} offset={offset} stopColor={color} stopOpacity={1} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

/** Draws a range with a little of its neighbors, from edge to edge of its card. */
export function ScoreRangeGradientBar({ index }: { index: number }) {
  const width = calcCardSize(useSafeWindowDimensions().width) + rivuzeSpacing.tiny;
  const range = RANGES[index];
  const next = RANGES[index + 1];
  const gradients = SCORE_RANGES_GRADIENTS[index];
  if (!range || !gradients) return null;

  const isFirst = index === 0;

  return (
    // Hidden from screen readers, as the card's title says the same.
    <View aria-hidden style={{ width }}>
      <View style={styles.labels}>
        <RivuzeText style={styles.title}>{titleOfRange(range)}</RivuzeText>
        {next && <RivuzeText style={styles.title}>{titleOfRange(next)}</RivuzeText>}
      </View>
      <View style={styles.bar}>
        <View style={styles.left}>{!isFirst && <Gradient stops={gradients.left} />}</View>
        <View style={styles.middle}>
          {isFirst && (
            <View
              style={[styles.cap, styles.firstCap, { backgroundColor: range.GRADIENT_START_COLOR }]}
            />
          )}
          {!next && (
            <View
              style={[styles.cap, styles.lastCap, { backgroundColor: range.GRADIENT_END_COLOR }]}
            />
          )}
          <Gradient stops={gradients.middle} />
          {!isFirst && <View style={styles.separator} />}
        </View>
        <View style={next ? styles.right : styles.end}>
          {next && (
            <>
              <Gradient stops={gradients.right} />
              <View style={styles.separator} />
            </>
          )}
        </View>
      </View>
      <View style={styles.labels}>
        <RivuzeText style={styles.bound}>{range.MIN}</RivuzeText>
        <RivuzeText style={[styles.bound, next && styles.nextBound]}>
          {next ? next.MIN : range.MAX}
        </RivuzeText>
      </View>
    </View>
  );
}

const BAR_HEIGHT = rivuzeSpacing.small;
const RIGHT_WIDTH = 48;

const styles = StyleSheet.create({
  labels: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: rivuzeSpacing.small,
    marginLeft: rivuzeSpacing.base,
    marginRight: rivuzeSpacing.base + rivuzeSpacing.tiny,
  },
  title: { ...rivuzeFontsV2.capsTiny, flexShrink: 1, color: rivuzeColorsV2.secondaryText },
  bound: { ...rivuzeFontsV2.graphTiny, color: rivuzeColorsV2.secondaryText },
  nextBound: { width: RIGHT_WIDTH - rivuzeSpacing.base - rivuzeSpacing.tiny },
  bar: { flexDirection: 'row', height: BAR_HEIGHT, marginVertical: rivuzeSpacing.tiny },
  left: { width: rivuzeSpacing.base },
  middle: { flex: 1 },
  right: { width: RIGHT_WIDTH },
  end: { width: rivuzeSpacing.base + rivuzeSpacing.tiny },
  cap: {
    position: 'absolute',
    width: BAR_HEIGHT,
    height: BAR_HEIGHT,
    borderRadius: BAR_HEIGHT / 2,
  },
  firstCap: { left: -BAR_HEIGHT / 2 },
  lastCap: { right: -BAR_HEIGHT / 2 },
  separator: {
    position: 'absolute',
    left: 0,
    width: rivuzeSpacing.micro,
    height: BAR_HEIGHT,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});

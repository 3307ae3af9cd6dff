/*
 * Draws the score ranges as a row of gradient bands and marks where a score lies among them. The
 * bands get their widths from RANGE_SHARES, which placeIndicator uses too, so the mark and the
 * bands agree. The mark is positioned over the row in percent, and the figure is placed below it
 * by padding. A null score has no mark and leaves just the figure's empty form.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { Defs, LinearGradient, Path, Rect, Stop, Svg } from 'react-native-svg';

import { range } from '#platform/utilities';
import { createNumberLockupFormatPropsPercentage, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { Score } from '../../../../base/records';
import { SCORE_RANGE_NAMES, SCORE_RANGE_TABLE, type ScoreRange } from '../../../../views/scores';
import { placeIndicator, RANGE_SHARES } from './placeIndicator';

/**
 * Measures in the units of the viewBox, not of the screen.
 */
const BAND = { height: 86, overlap: 30, innerRadius: 10, outerRadius: 20 };
const UNITS_PER_SHARE = 100;
const LINES_PER_SHARE = 5;

interface GradientBandProps {
  scoreRange: ScoreRange;
  share: number;
  position: 'FIRST' | 'MIDDLE' | 'LAST';
}

/** A range in its colors, with a line for every few scores. Only the chart's ends are round. */
function GradientBand({ scoreRange, share, position }: GradientBandProps) {
  // In a browser, all drawings share their ids, so this one has to be unique.
  const id = `band-${useId().replace(/\W/g, '')}`;
  // A share of 2 gives a drawing 200 wide and a share of 1 gives 100. As both are stretched to
  // their flex width, a unit is equally wide on screen in either.
  const width = share * UNITS_PER_SHARE;
  // The lines are width / (lineCount + 1) apart. For one share that is 100 / 6, about 16.7 units.
  const lineCount = share * LINES_PER_SHARE;
  const { height, overlap, innerRadius, outerRadius } = BAND;
  const fill = `url(#${id})`;
  // A band is two overlapping rectangles, since a Rect has one radius for all its corners. With a
  // width of 100 they span 0 to 70 and 30 to 100, so each covers the other's inner corners. The
  // gradient is set in the drawing's own coordinates, which makes the colors match where they
  // overlap.
  const half = { width: width - overlap, height, fill };

  return (
    <Svg width="100%" height={HEIGHT} viewBox={`0 0 ${width} ${height}`} preserveAspectRatio="none">
      <Defs>
        <LinearGradient id={id} gradientUnits="userSpaceOnUse" x1={0} y1={0} x2={width} y2={0}>
          <Stop offset={0} stopColor={scoreRange.GRADIENT_START_COLOR} />
          <Stop offset={1} stopColor={scoreRange.GRADIENT_END_COLOR} />
        </LinearGradient>
      </Defs>
      <Rect {...half} x={0} rx={position === 'FIRST' ? outerRadius : innerRadius} />
      <Rect {...half} x={overlap} rx={position === 'LAST' ? outerRadius : innerRadius} />
      <Path
        d={range(1, lineCount + 1)
          .map((place) => `M${(place * width) / (lineCount + 1)} 0V${height}`)
          .join('')}
        stroke={rivuzeColorsV2.coreWhite}
        strokeWidth={2}
      />
    </Svg>
  );
}

function positionOf(index: number): GradientBandProps['position'] {
  if (index === 0) return 'FIRST';
  return index === SCORE_RANGE_NAMES.length - 1 ? 'LAST' : 'MIDDLE';
}

/** The score below its place on the chart. At the right edge, there is room only before it. */
function Indicator({ score }: { score: number }) {
  // The left edge of the mark in percent, not its center.
  const place = placeIndicator(score);
  // In the right half the figure is aligned to the mark's right edge: for a score of 90, place is
  // about 82.85 and the padding 100 - 82.85 - 4 = 13.15%. In the left half it begins at the mark's
  // left edge.
  const isRight = place > 50;

  return (
    <>
      <View style={[styles.mark, { left: `${place}%` }]} />
      <View
        style={[
          styles.score,
          isRight
            ? { alignItems: 'flex-end', paddingRight: `${100 - place - MARK_SHARE}%` }
            : { alignItems: 'flex-start', paddingLeft: `${place}%` },
        ]}
      >
        <RivuzeNumberLockup size="base" {...createNumberLockupFormatPropsPercentage(score)} />
      </View>
    </>
  );
}

/** Shows the five ranges side by side, and where a score is among them. */
export const ScoreRangeChart = ({ score }: { score: Score }) => (
  <View>
    <View aria-hidden style={styles.ranges}>
      {SCORE_RANGE_NAMES.map((name, index) => {
        const scoreRange = SCORE_RANGE_TABLE[name];
        // Of 6 shares in all, the first range has 2 and so takes a third of the width.
        const share = RANGE_SHARES[index] ?? 1;
        return (
          <View key={name} style={{ flex: share }}>
            <RivuzeText maxFontSizeMultiplier={1} style={styles.label}>
              {`${scoreRange.MIN}%`}
            </RivuzeText>
            <GradientBand scoreRange={scoreRange} share={share} position={positionOf(index)} />
          </View>
        );
      })}
    </View>
    {score === null ? (
      <RivuzeNumberLockup size="base" {...createNumberLockupFormatPropsPercentage(null)} />
    ) : (
      <Indicator score={score} />
    )}
  </View>
);

const HEIGHT = rivuzeSpacing.large;
/**
 * Twice the HALF of placeIndicator, which centers the mark on the score. Change both together.
 */
const MARK_SHARE = 4;
/**
 * Fixed, because the mark is placed from the top and has to know where the bands begin. The labels
 * don't scale with the system's font size for the same reason.
 */
const LABEL_HEIGHT = rivuzeFontsV2.graphTiny.lineHeight + rivuzeSpacing.tiny;

const styles = StyleSheet.create({
  ranges: { flexDirection: 'row' },
  label: {
    ...rivuzeFontsV2.graphTiny,
    height: LABEL_HEIGHT,
    color: rivuzeColorsV2.secondaryText,
  },
  mark: {
    position: 'absolute',
    top: LABEL_HEIGHT - rivuzeSpacing.tiny,
    width: `${MARK_SHARE}%`,
    height: HEIGHT + 2 * rivuzeSpacing.tiny,
    borderWidth: rivuzeSpacing.micro,
    borderRadius: rivuzeSpacing.tiny,
    borderColor: rivuzeColorsV2.coreDark,
  },
  score: { marginTop: rivuzeSpacing.small },
});

import { StyleSheet, View } from 'react-native';

import { formatFigureShort } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { type BodyFatRange, vbfRangeIndex1, vbfRangeIndex2 } from '../../history';
import { vbcLocalization, type VbcStringKey } from '../../strings';

const NAMES: Record<BodyFatRange['name'], VbcStringKey> = {
  'Too low': 'vbc_range_too_low',
  Lean: 'vbc_range_lean',
  Healthy: 'vbc_range_healthy',
  High: 'vbc_range_high',
  'Very high': 'vbc_range_very_high',
};

export const nameOfRange = ({ name }: BodyFatRange): string => vbcLocalization(NAMES[name]);

/** Finds the index of the range that contains the value. */
export const findRange = (scale: readonly BodyFatRange[], vbf: number): number =>
  Math.max(
    0,
    scale.findLastIndex(({ lowerLimit }) => lowerLimit <= vbf),
  );

/** How far the value is through its range, from 0 to 1. The last range is as wide as the one before. */
function shareWithin(scale: readonly BodyFatRange[], place: number, vbf: number): number {
  const from = scale[place]?.lowerLimit ?? 0;
  const before = scale[place - 1]?.lowerLimit ?? 0;
  const to = scale[place + 1]?.lowerLimit ?? from + (from - before);
  return Math.min(1, (vbf - from) / (to - from));
}

interface BodyFatScaleProps {
  scale: readonly BodyFatRange[];
  vbf: number;
}

/** Shows where a value is among the ranges for the person's age and sex. */
export function BodyFatScale({ scale, vbf }: BodyFatScaleProps) {
  const place = findRange(scale, vbf);
  const share = shareWithin(scale, place, vbf);

  return (
    // Hidden from screen readers, as the page also says this in words.
    <View aria-hidden testID="body-fat-scale" style={styles.scale}>
      {scale.map((range, index) => (
        <View key={range.name} style={[styles.range, index === place && styles.inFront]}>
          <View
            style={[
              styles.bar,
              (index === vbfRangeIndex1 || index === vbfRangeIndex2) && styles.recommended,
            ]}
          >
            {index === place && <View style={[styles.mark, { left: `${share * 100}%` }]} />}
          </View>
          <RivuzeText style={[styles.name, index === place && styles.present]}>
            {nameOfRange(range)}
          </RivuzeText>
          {index > 0 && (
            <RivuzeText style={styles.limit}>
              {vbcLocalization('vbc_chart_percentage', {
                value: formatFigureShort(range.lowerLimit, 1),
              })}
            </RivuzeText>
          )}
        </View>
      ))}
    </View>
  );
}

const BAR_HEIGHT = rivuzeSpacing.small;
const MARK_SIZE = rivuzeSpacing.base;

const styles = StyleSheet.create({
  scale: { flexDirection: 'row', gap: rivuzeSpacing.micro },
  range: { flex: 1 },
  // The mark may extend over the next range.
  inFront: { zIndex: 1 },
  bar: {
    height: BAR_HEIGHT,
    marginVertical: (MARK_SIZE - BAR_HEIGHT) / 2,
    borderRadius: rivuzeSpacing.micro,
    backgroundColor: rivuzeColorsV2.core400,
  },
  recommended: { backgroundColor: rivuzeColorsV2.brand250 },
  mark: {
    position: 'absolute',
    top: (BAR_HEIGHT - MARK_SIZE) / 2,
    width: MARK_SIZE,
    height: MARK_SIZE,
    marginLeft: -MARK_SIZE / 2,
    borderWidth: 3,
    borderRadius: MARK_SIZE / 2,
    borderColor: rivuzeColorsV2.coreWhite,
    backgroundColor: rivuzeColorsV2.coreDark,
  },
  name: { ...rivuzeFontsV2.tiny, marginTop: rivuzeSpacing.tiny, color: rivuzeColorsV2.core800 },
  present: { fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.coreDark },
  limit: { ...rivuzeFontsV2.graphTiny, color: rivuzeColorsV2.core700 },
});

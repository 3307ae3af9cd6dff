/*
 * Draws measured figures with their units as nested texts inside one outer text, so that they
 * share a baseline and wrap together. Each pair becomes a value text with its unit before or after
 * it, and a missing value becomes the placeholder in a paler role of its own. The size picks a
 * matching pair of fonts, and caller styles come last so that they win. When there is nothing but
 * placeholders, the outer text gets a spoken label instead.
 */
import { Fragment, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { createTestIDProp } from '#ui/base';
import { formatAccessible } from '#ui/strings';
import { RivuzeText, type RivuzeTextProps } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 as fonts } from '#ui/tokens';

import { getMissingText, isFigure } from '../figures';

/**
 * Each size needs both fonts, and the keys of this table are also the permitted values of the size
 * prop.
 */
const FONTS = {
  tiny: { value: fonts.numberTiny, unit: fonts.unitTiny },
  small: { value: fonts.numberSmall, unit: fonts.unitSmall },
  base: { value: fonts.numberBase, unit: fonts.unitBase },
  medium: { value: fonts.numberMedium, unit: fonts.unitMedium },
  large: { value: fonts.numberLarge, unit: fonts.unitLarge },
  extraLarge: { value: fonts.numberExtraLarge, unit: fonts.unitExtraLarge },
  huge: { value: fonts.numberHuge, unit: fonts.unitHuge },
  hero: { value: fonts.numberHero, unit: fonts.unitHero },
};

export type NumberLockupSize = keyof typeof FONTS;

interface DrawnPair {
  value?: string | number | null;
  unit?: string | null;
}

export interface RivuzeNumberLockupProps {
  size: NumberLockupSize;
  valueUnitPairs: readonly DrawnPair[];
  prefixUnit?: boolean;
  valueTextStyle?: StyleProp<TextStyle>;
  unitTextStyle?: StyleProp<TextStyle>;
  /** Props for the text around all pairs. */
  textProperties?: RivuzeTextProps;
  testID?: string;
  /** The maximum number of lines. 0 means no limit. */
  linesOfText?: number;
  /** Content after the last pair, in the units' font unless it has its own. */
  extraText?: ReactNode;
}

/**
 * A string is drawn as it stands, while a number gets no rounding or digit grouping, so callers
 * format it first. 0 is a figure and reads "0"; null, undefined and NaN give the placeholder.
 */
function textOf({ value }: DrawnPair): string {
  if (typeof value === 'string') return value;
  return isFigure(value) ? String(value) : getMissingText();
}

/**
 * Comparing the text instead of the raw value also catches a placeholder that a format has already
 * put in as a string.
 */
const isMissing = (pair: DrawnPair) => textOf(pair) === getMissingText();

/** A measured value: one or more figures with their units, on one baseline. */
export function RivuzeNumberLockup({
  size,
  valueUnitPairs,
  prefixUnit = false,
  valueTextStyle,
  unitTextStyle,
  textProperties,
  testID,
  linesOfText,
  extraText,
}: RivuzeNumberLockupProps) {
  const font = FONTS[size];
  const unitStyle = [font.unit, styles.unit, unitTextStyle];
  // The length check is needed because every() is true for an empty list. One present value or
  // some extra text is enough to leave out the label.
  const saysNothing = !extraText && valueUnitPairs.length > 0 && valueUnitPairs.every(isMissing);

  // The caller's text properties come after the label and can replace it, but their style is
  // merged, so the size's font stays unless overridden.
  return (
    <View style={styles.row}>
      <RivuzeText
        accessibilityLabel={saysNothing ? formatAccessible(getMissingText()) : undefined}
        {...textProperties}
        {...createTestIDProp(testID)}
        {...(linesOfText ? { numberOfLines: linesOfText } : undefined)}
        style={[font.value, styles.text, textProperties?.style]}
      >
        {valueUnitPairs.map((pair, index) => (
          <Fragment key={index}>
            {index > 0 && ' '}
            {prefixUnit && !!pair.unit && (
              <RivuzeText style={unitStyle}>{`${pair.unit} `}</RivuzeText>
            )}
            <RivuzeText style={[font.value, isMissing(pair) && styles.missing, valueTextStyle]}>
              {textOf(pair)}
            </RivuzeText>
            {!prefixUnit && !!pair.unit && (
              <RivuzeText style={unitStyle}>{` ${pair.unit}`}</RivuzeText>
            )}
          </Fragment>
        ))}
        {!!extraText && <RivuzeText style={unitStyle}>{extraText}</RivuzeText>}
      </RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', flexShrink: 1, maxWidth: '100%' },
  text: { flexShrink: 1, color: rivuzeColorsV2.numbersLightBackground },
  missing: { color: rivuzeColorsV2.core700 },
  unit: { color: rivuzeColorsV2.unitsLightBackground },
});

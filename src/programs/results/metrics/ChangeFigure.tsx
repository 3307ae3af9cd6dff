/*
 * Turns a signed number into an arrow and an unsigned figure, or into plain text if there is
 * nothing to point at. The value first decides on the trend, and then its formatted length decides
 * on the font size and on whether the unit fits.
 */
import { StyleSheet, View } from 'react-native';

import { getString as getProgramsString } from '#programs/base';
import { UNIT_SYSTEM } from '#programs/data';
import { getNumberLockupFormatByUnit } from '#programs/page-parts';
import { LabTrendArrowDown, LabTrendArrowUp } from '#programs/pictures';
import { RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';

const ARROW_SIZE = rivuzeSpacing.large;
/** From this length on, such as "1,234", the value gets a smaller font. */
const LONG_VALUE = 5;
/** Longer values, such as "123,456", fill the card without a unit. */
const LONGEST_VALUE_WITH_UNIT = 6;

interface ChangeFigureProps {
  value?: number;
  unit: string;
  /** Whether the value isn't a change. */
  hidesArrow?: boolean;
}

const PlainText = ({ text }: { text: string }) => (
  <RivuzeText style={styles.text}>{text}</RivuzeText>
);

/** Shows how much a metric has risen or fallen. */
export function ChangeFigure({ value, unit, hidesArrow = false }: ChangeFigureProps) {
  if (value === undefined) return <PlainText text="--" />;

  // Rounding decides what counts as a change: 0.4 and -0.5 both round to zero and read as no
  // change, while 0.5 rounds to 1 and gets the upward arrow. With hidesArrow the trend is 0 too,
  // but the figure is still shown.
  const trend = hidesArrow ? 0 : Math.sign(Math.round(value));
  if (trend === 0 && !hidesArrow) {
    return <PlainText text={getProgramsString('ridez_results_no_change')} />;
  }

  // The arrow already tells the direction, so the figure loses its sign. A value of -90 min gives
  // two pairs, 1 h and 30 min, and the second goes on its own line.
  const lockup = getNumberLockupFormatByUnit(Math.abs(value), unit, UNIT_SYSTEM);
  const [first, second] = lockup.valueUnitPairs;
  const { length } = first.value;
  const size = second || length >= LONG_VALUE ? 'extraLarge' : 'huge';
  // The length includes separators: "1,234,567" has 9 characters, more than 6, and so loses its
  // unit.
  const firstPair = length <= LONGEST_VALUE_WITH_UNIT ? first : { value: first.value };
  const Arrow = trend > 0 ? LabTrendArrowUp : LabTrendArrowDown;

  return (
    <View>
      <View style={styles.row}>
        {trend !== 0 && (
          <View accessible role="img" aria-label={getString(trend > 0 ? 'more_by' : 'less_by')}>
            <Arrow width={ARROW_SIZE} height={ARROW_SIZE} />
          </View>
        )}
        <RivuzeNumberLockup
          size={size}
          prefixUnit={lockup.prefixUnit}
          valueUnitPairs={[firstPair]}
        />
      </View>
      {second && (
        <View style={trend !== 0 && styles.belowFirst}>
          <RivuzeNumberLockup size={size} valueUnitPairs={[second]} />
        </View>
      )}
    </View>
  );
}

/**
 * The second line is indented by the arrow and the gap, so that it starts right below the first
 * number.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  belowFirst: { marginLeft: ARROW_SIZE + rivuzeSpacing.small },
  text: { ...rivuzeFontsV2.numberLarge, color: rivuzeColorsV2.numbersLightBackground },
});

import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { formatAccessible, inCapitals } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import {
  type NumberLockupSize,
  RivuzeNumberLockup,
  type RivuzeNumberLockupProps,
} from '../lockup/RivuzeNumberLockup';
import { PressableFigure } from './PressableFigure';

interface RivuzeHeroSecondaryMetricProps {
  metricLabel: string;
  metricLabelStyle?: StyleProp<TextStyle>;
  numberLockupFormatProps: Pick<
    RivuzeNumberLockupProps,
    'valueUnitPairs' | 'prefixUnit' | 'valueTextStyle' | 'unitTextStyle'
  >;
  numberLockupSize?: NumberLockupSize;
  negative?: boolean;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A labeled figure beside the hero score. */
export function RivuzeHeroSecondaryMetric({
  metricLabel,
  metricLabelStyle,
  numberLockupFormatProps: format,
  numberLockupSize = 'medium',
  negative = false,
  onPress,
  containerStyle,
  testID,
}: RivuzeHeroSecondaryMetricProps) {
  return (
    <PressableFigure testID={testID} onPress={onPress} style={[styles.column, containerStyle]}>
      <RivuzeText
        testID="rivuze-hero-secondary-metric-label"
        accessibilityLabel={formatAccessible(metricLabel)}
        style={[styles.label, metricLabelStyle]}
      >
        {inCapitals(metricLabel)}
      </RivuzeText>
      <RivuzeNumberLockup
        {...format}
        size={numberLockupSize}
        testID="rivuze-hero-secondary-metric-value"
        textProperties={TRAILING}
        valueTextStyle={[format.valueTextStyle, negative && styles.negative]}
        unitTextStyle={[format.unitTextStyle, negative && styles.negative]}
      />
    </PressableFigure>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'flex-end' },
  label: {
    ...rivuzeFontsV2.capsTiny,
    maxWidth: '100%',
    textAlign: 'right',
    color: rivuzeColorsV2.brand700,
  },
  trailing: { textAlign: 'right' },
  negative: { color: rivuzeColorsV2.tropical500 },
});

const TRAILING = { style: styles.trailing };

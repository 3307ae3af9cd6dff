import { StyleSheet, View } from 'react-native';

import { RivuzeNumberLockup, type ValueUnitPair } from '#ui/numbers';
import { formatAccessible } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Row, RowArrow, rowStyles } from '../rows/Row';

export interface RivuzeBiometricListItemProps {
  title: string;
  /** The color of a small square before the title, which the figure also has in a graph. */
  markColor?: string;
  /** A small gray text after the title, such as "total" or "avg". */
  titleSuffix?: string;
  titleSuffixAccessibilityLabel?: string;
  biometricDataPairs: readonly ValueUnitPair[];
  biometricDataPairsAccessibilityLabel?: string;
  /** A smaller figure under the first one. */
  secondBiometricDataPairs?: readonly ValueUnitPair[];
  secondBiometricDataPairsAccessibilityLabel?: string;
  prefixUnit?: boolean;
  onPress?: () => void;
  testID?: string;
}

function speak(pairs: readonly ValueUnitPair[], prefixUnit = false): string {
  return pairs
    .flatMap(({ value, unit }) => (prefixUnit ? [unit, value] : [value, unit]))
    .flatMap((text) => (text ? formatAccessible(text) : []))
    .join(' ');
}

/** A row with a measure's name and its figure. */
export function RivuzeBiometricListItem(props: RivuzeBiometricListItemProps) {
  const { title, titleSuffix, biometricDataPairs: first, prefixUnit, onPress } = props;
  const second = props.secondBiometricDataPairs ?? [];
  const spoken = [
    title,
    props.titleSuffixAccessibilityLabel ?? titleSuffix,
    props.biometricDataPairsAccessibilityLabel ?? speak(first, prefixUnit),
    props.secondBiometricDataPairsAccessibilityLabel ?? speak(second, prefixUnit),
  ];

  return (
    <Row spoken={spoken} onPress={onPress} testID={props.testID}>
      {!!props.markColor && <View style={[styles.mark, { backgroundColor: props.markColor }]} />}
      <RivuzeText style={rowStyles.texts}>
        {title}
        {!!titleSuffix && <RivuzeText style={styles.suffix}>{` ${titleSuffix}`}</RivuzeText>}
      </RivuzeText>
      <View style={styles.figures}>
        <RivuzeNumberLockup size="base" valueUnitPairs={first} prefixUnit={prefixUnit} />
        {second.length > 0 && (
          <RivuzeNumberLockup size="tiny" valueUnitPairs={second} prefixUnit={prefixUnit} />
        )}
      </View>
      {onPress && <RowArrow />}
    </Row>
  );
}

const styles = StyleSheet.create({
  mark: { width: 10, height: 10, marginRight: 12, borderRadius: rivuzeSpacing.micro },
  suffix: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  figures: {
    alignItems: 'flex-end',
    maxWidth: '55%',
    marginLeft: rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.small,
  },
});

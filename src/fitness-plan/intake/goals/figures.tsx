import { StyleSheet, View } from 'react-native';

import { RivuzeSkeletonLoading } from '#ui/loading';
import { formatFigureShort, RivuzeNumberLockup, type RivuzeNumberLockupProps } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 as colors, rivuzeFontsV2 as fonts } from '#ui/tokens';

import { getMetricDetailsUnit, type SecondaryMetricRow } from './goalMetrics';

interface NumberWithLoadingProps extends Omit<RivuzeNumberLockupProps, 'valueUnitPairs'> {
  /** The figure. Undefined while it loads, and null if it wasn't measured. */
  value?: number | null;
  unit?: string;
}

/** A sample figure that gives the skeleton its size. */
const PLACEHOLDER = { value: '17.6', unit: '%' };

export function RivuzeNumberLockupBlackWithLoading({
  value,
  unit,
  ...lockup
}: NumberWithLoadingProps) {
  const isLoading = value === undefined || unit === undefined;
  const known = value === null ? {} : { value: formatFigureShort(value, 1), unit };
  return (
    <RivuzeSkeletonLoading loading={isLoading} testID="number-lockup-loading">
      <RivuzeNumberLockup
        unitTextStyle={styles.unit}
        {...lockup}
        valueUnitPairs={[isLoading ? PLACEHOLDER : known]}
      />
    </RivuzeSkeletonLoading>
  );
}

/** Another figure of the measurement, besides the goal's. */
export const SecondaryMetric = ({ headline, value, unit }: SecondaryMetricRow) => (
  <View style={styles.secondary}>
    <RivuzeText style={styles.headline}>{headline}</RivuzeText>
    <RivuzeNumberLockupBlackWithLoading
      size="medium"
      value={value}
      unit={getMetricDetailsUnit(unit)}
    />
  </View>
);

const styles = StyleSheet.create({
  unit: { color: colors.coreDark },
  secondary: { flex: 1, justifyContent: 'space-between', alignItems: 'flex-start' },
  headline: { ...fonts.small, color: colors.core800 },
});

import { StyleSheet, View } from 'react-native';

import { RivuzeColumnLayout } from '#ui/layout';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import {
  CompareMetricValueUnitPair,
  CurrentMetricValueUnitPair,
  MetricChange,
  MetricHeader,
  type ValueUnitPairs,
} from './metricParts';

interface ComparisonProps {
  currentMetric: ValueUnitPairs;
  compareMetric: ValueUnitPairs;
  currentMetricHeader?: string;
  compareMetricHeader?: string;
}

function Periods({ cutoff, ...props }: ComparisonProps & { cutoff: number }) {
  return (
    <View style={styles.periods}>
      <RivuzeColumnLayout columnConfig="Full" alignToBaseline>
        <MetricHeader header={props.currentMetricHeader} cutoff={cutoff} />
        <MetricHeader header={props.compareMetricHeader} cutoff={cutoff} />
      </RivuzeColumnLayout>
      <RivuzeColumnLayout columnConfig="Full">
        <CurrentMetricValueUnitPair valueUnitPairs={props.currentMetric} />
        <CompareMetricValueUnitPair valueUnitPairs={props.compareMetric} />
      </RivuzeColumnLayout>
    </View>
  );
}

/** Shows the present period beside the earlier one, as wide as its place. */
export function TwoMetricComparison(props: ComparisonProps) {
  return <Periods {...props} cutoff={15} />;
}

/** Shows the change, and then the present period beside the earlier one. */
export function ThreeMetricComparison({
  iconUri,
  varianceMetric,
  ...periods
}: ComparisonProps & { iconUri?: string; varianceMetric: ValueUnitPairs }) {
  return (
    <View style={styles.row}>
      <View style={styles.variance}>
        <MetricChange
          imageUri={iconUri}
          change={varianceMetric}
          size="extraLarge"
          unitTextStyle={rivuzeFontsV2.unitLarge}
        />
      </View>
      <View style={styles.rest}>
        <Periods {...periods} cutoff={10} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  periods: { gap: rivuzeSpacing.micro },
  // If two durations don't fit beside the change, they go under it.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    columnGap: rivuzeSpacing.base,
    rowGap: rivuzeSpacing.small,
  },
  variance: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.tiny,
    minWidth: '28%',
  },
  rest: { flexGrow: 1, flexBasis: 216 },
});

import { StyleSheet, View } from 'react-native';

import { RivuzeColumnLayout } from '#ui/layout';
import { RivuzeNumberLockup } from '#ui/numbers';
import { rivuzeSpacing } from '#ui/tokens';

import type { ThreeMetricTemplate, TwoMetricTemplate } from '../../domain/InsightWidget';
import { ThreeMetricComparison, TwoMetricComparison } from '../../parts/comparisons';
import { CompareMetricValueUnitPair, MetricHeader } from '../../parts/metricParts';
import { V4FeedCard, type V4FeedCardProps } from './V4FeedCard';

function periodsOf({ currentMetric, compareMetric }: TwoMetricTemplate) {
  return {
    currentMetric: currentMetric.valueUnitPairs,
    currentMetricHeader: currentMetric.header,
    compareMetric: compareMetric.valueUnitPairs,
    compareMetricHeader: compareMetric.header,
  };
}

export { V4FeedCard as MessageTitleWidgetV4Feed };

export function TwoMetricComparisonWidgetV4Feed(props: V4FeedCardProps<TwoMetricTemplate>) {
  return (
    <V4FeedCard {...props}>
      <TwoMetricComparison {...periodsOf(props.template)} />
    </V4FeedCard>
  );
}

export function ThreeMetricComparisonWidgetV4Feed(props: V4FeedCardProps<ThreeMetricTemplate>) {
  const { iconUri, valueUnitPairs } = props.template.varianceMetric;

  return (
    <V4FeedCard {...props}>
      <ThreeMetricComparison
        {...periodsOf(props.template)}
        iconUri={iconUri}
        varianceMetric={valueUnitPairs}
      />
    </V4FeedCard>
  );
}

/** A streak: the present one is large, with the one to beat beside it. */
export function TwoMetricIconHighlightedWidgetFeed(props: V4FeedCardProps<TwoMetricTemplate>) {
  const { currentMetric, compareMetric } = props.template;

  return (
    <V4FeedCard {...props}>
      <RivuzeColumnLayout columnConfig="Full">
        <View>
          <MetricHeader header={currentMetric.header} cutoff={15} />
          <RivuzeNumberLockup size="extraLarge" valueUnitPairs={currentMetric.valueUnitPairs} />
        </View>
        <View style={styles.record}>
          <MetricHeader header={compareMetric.header} cutoff={15} />
          <CompareMetricValueUnitPair valueUnitPairs={compareMetric.valueUnitPairs} />
        </View>
      </RivuzeColumnLayout>
    </V4FeedCard>
  );
}

const styles = StyleSheet.create({
  record: { flexGrow: 1, justifyContent: 'space-between', paddingBottom: rivuzeSpacing.micro },
});

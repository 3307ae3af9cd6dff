import { StyleSheet, View } from 'react-native';

import { RivuzeSeparatorView } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { isUnchanged, MetricChange } from '../../parts/metricParts';
import { weeklyInsightsLogEvents as events } from '../events';
import { recordArrival } from '../loadMetrics';
import type { HighlightProps } from '../records/sectionProps';
import { HighlightVisualization } from './HighlightVisualization';
import { HIGHLIGHT_COLOR, sectionStyles } from './sectionStyles';
import { useFirstShowing } from './useFirstShowing';

function PercentileChange({ iconUri, varianceValue, varianceUnit, text }: HighlightProps) {
  const change = [{ value: varianceValue, unit: varianceUnit }] as const;

  return (
    <View style={styles.change}>
      <MetricChange imageUri={iconUri} change={change} size="large" />
      {!isUnchanged(change) && (
        <RivuzeText style={[sectionStyles.title, styles.changeText]}>{text}</RivuzeText>
      )}
    </View>
  );
}

/** Shows last week beside the week before. */
export function Highlight(props: HighlightProps) {
  const { analyticsId, domainMetadata } = props;

  useFirstShowing(() => {
    recordArrival('HighlightWidgetLoad', props.domain);
    if (analyticsId) {
      events.logHighlightSectionImpressionEvent(analyticsId);
      events.logHighlightChartImpressionEvent(analyticsId);
    }
    if (domainMetadata) events.logWeeklyReportEligibilityStatusEvent('Eligible', domainMetadata);
  });

  return (
    <View>
      <View style={sectionStyles.section}>
        <RivuzeText role="heading" style={sectionStyles.title}>
          {props.narrativeText}
        </RivuzeText>
        <PercentileChange {...props} />
      </View>
      <HighlightVisualization {...props} />
      <RivuzeSeparatorView style={styles.rule} />
    </View>
  );
}

const styles = StyleSheet.create({
  change: { ...sectionStyles.row, alignItems: 'baseline' },
  changeText: { flex: 1, color: HIGHLIGHT_COLOR },
  rule: { marginHorizontal: rivuzeSpacing.outsideGutter },
});

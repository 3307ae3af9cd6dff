import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { extractQuantityValue, type ActivitySummarySchema } from '#activity/data';
import { activityLocalization } from '#activity/strings';
import { interimExtractFeatureAttributeValueOrNull as valueOrNull } from '#biometrics/data';
import type { TimeWindow } from '#platform/relative-time';
import { rivuzeSpacing } from '#ui/tokens';

import { ActivityIntensityGraph } from './ActivityIntensityGraph';
import { ActivityIntensityGraphEmptyWrapper } from './ActivityIntensityGraphEmptyWrapper';
import { ActivityIntensityGraphTitle } from './ActivityIntensityGraphTitle';
import { ActivityIntensityWeekTimelineGraph } from './ActivityIntensityWeekTimelineGraph';
import { createActivityIntensityGraphPropsFromActivitySummarySchema } from './intensityGraphProps';
import { createActivityIntensityWeekTimelineGraphProps } from './weekTimelineProps';

interface SummaryIntensityGraphProps {
  summary: ActivitySummarySchema;
  timeWindow: TimeWindow;
}

/** Draws a week's points by day, and those of a day or month by intensity. */
export const SummaryIntensityGraph = memo(function SummaryIntensityGraph({
  summary,
  timeWindow,
}: SummaryIntensityGraphProps) {
  // People without a band have no sedentary level, but still get a graph.
  const hasPoints = Object.values(summary.intensityScores).some(extractQuantityValue);

  if (summary.type === 'W') {
    const week = valueOrNull(
      createActivityIntensityWeekTimelineGraphProps(summary, hasPoints, timeWindow.startTime),
    );
    return (
      week && (
        <ActivityIntensityGraphEmptyWrapper isNullState={week.nullDataCase}>
          <ActivityIntensityWeekTimelineGraph {...week} />
        </ActivityIntensityGraphEmptyWrapper>
      )
    );
  }

  const graph = valueOrNull(
    createActivityIntensityGraphPropsFromActivitySummarySchema(summary, hasPoints, summary.type),
  );
  return (
    graph && (
      <ActivityIntensityGraphEmptyWrapper isNullState={graph.nullDataCase}>
        <ActivityIntensityGraphTitle
          title={activityLocalization.getString('activity_intensity_graph_title')}
          style={styles.title}
        />
        <ActivityIntensityGraph {...graph} />
      </ActivityIntensityGraphEmptyWrapper>
    )
  );
});

const styles = StyleSheet.create({ title: { marginHorizontal: rivuzeSpacing.outsideGutter } });

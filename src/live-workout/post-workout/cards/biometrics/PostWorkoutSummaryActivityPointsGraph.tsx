import { useMemo, type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { available, type ActivityWorkoutSession, type IntensityLevel } from '#activity/data';
import { ActivityIntensityGraph } from '#activity/graphs';
import {
  DEFAULT_HAS_OMIT_FEATURE_STATUS,
  DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS,
  interimExtractFeatureAttributeValueOrNull,
  type FeatureStatusValue,
} from '#biometrics/data';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

type GraphData = ComponentProps<typeof ActivityIntensityGraph>['data'];

function entryOf(
  points: FeatureStatusValue<number> | undefined,
  duration: FeatureStatusValue<number> | undefined,
  intensity: IntensityLevel,
): GraphData['light'] {
  const missing = [points, duration].find((feature) => feature?.featureStatus !== 'Available');
  if (points?.featureStatus === 'Available' && duration?.featureStatus === 'Available') {
    return available({
      score: points.value,
      amount: duration.value,
      unit: 'Duration_Milliseconds',
      intensity,
    });
  }
  return missing?.featureStatus === 'Unavailable'
    ? DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS
    : DEFAULT_HAS_OMIT_FEATURE_STATUS;
}

/** Points and time at each intensity. Sitting doesn't count in a workout. */
export function useGraphData(session: ActivityWorkoutSession | null): GraphData {
  return useMemo(
    () => ({
      intense: entryOf(session?.intenseActivityScore, session?.intenseActivityDuration, 'High'),
      moderate: entryOf(
        session?.moderateActivityScore,
        session?.moderateActivityDuration,
        'Medium',
      ),
      light: entryOf(session?.lightActivityScore, session?.lightActivityDuration, 'Low'),
      sedentary: DEFAULT_HAS_OMIT_FEATURE_STATUS,
    }),
    [session],
  );
}

interface PostWorkoutSummaryActivityPointsGraphProps {
  session: ActivityWorkoutSession | null;
}

export function PostWorkoutSummaryActivityPointsGraph({
  session,
}: PostWorkoutSummaryActivityPointsGraphProps) {
  const data = useGraphData(session);
  const hasBars = Object.values(data).some((feature) => {
    const bar = interimExtractFeatureAttributeValueOrNull(feature);
    return bar && (bar.score !== null || bar.amount !== null);
  });

  return (
    <>
      <RivuzeText style={styles.caption}>
        {liveWorkoutLocalization.getString('post_workout_summary_activity_points_graph_title')}
      </RivuzeText>
      <ActivityIntensityGraph timeGranularity="D" data={data} nullDataCase={!hasBars} />
    </>
  );
}

const styles = StyleSheet.create({
  caption: {
    ...rivuzeFontsV2.small,
    marginVertical: rivuzeSpacing.base,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.core700,
  },
});

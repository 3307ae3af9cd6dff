import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActivityIntensityGraph } from '#activity/graphs';
import { appLocalization } from '#activity/strings';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { createNumberLockupFormatPropsPoints, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { SessionCardProps } from '../../SessionCardProps';
import { useWorkout } from '../../useWorkout';
import { createIntensityGraphData } from './intensityGraphData';

const { getString } = appLocalization;

function EarnedPoints({ points }: { points: number | null }) {
  const [{ value, unit }] = createNumberLockupFormatPropsPoints(points).valueUnitPairs;

  return (
    <View accessible style={styles.earned}>
      <RivuzeText style={styles.label}>
        {getString('post_workout_summary_activity_points_this_workout_title')}
      </RivuzeText>
      <RivuzeNumberLockup
        size="base"
        linesOfText={1}
        valueUnitPairs={[{ value: points === null ? value : `+${value}`, unit }]}
      />
    </View>
  );
}

/** The points that it earned, by intensity. */
export default function PostWorkoutSummaryActivityPointsCard({ sessionId }: SessionCardProps) {
  const { session } = useWorkout(sessionId);
  const data = useMemo(() => createIntensityGraphData(session), [session]);
  const hasBars = Object.values(data).some(({ featureStatus }) => featureStatus === 'Available');
  const score = session?.sessionScore;

  return (
    <View style={styles.card}>
      <RivuzeSectionHeaderEmphasized
        title={getString('post_workout_summary_primary_hero_activity_points_duration_title')}
      />
      {score?.featureStatus === 'Available' && <EarnedPoints points={score.value} />}
      <RivuzeText style={styles.caption}>
        {getString('post_workout_summary_activity_points_graph_title')}
      </RivuzeText>
      <ActivityIntensityGraph timeGranularity="D" data={data} nullDataCase={!hasBars} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: rivuzeColorsV2.coreWhite },
  earned: { paddingTop: rivuzeSpacing.base, paddingHorizontal: rivuzeSpacing.outsideGutter },
  label: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
  caption: {
    ...rivuzeFontsV2.small,
    marginVertical: rivuzeSpacing.base,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.core700,
  },
});

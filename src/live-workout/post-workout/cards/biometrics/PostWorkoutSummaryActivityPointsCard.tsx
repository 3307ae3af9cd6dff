import { StyleSheet, View } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { createNumberLockupFormatPropsPoints, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { SessionCardProps } from '../../SessionCardProps';
import { useWorkout } from '../../useWorkout';
import { PostWorkoutSummaryActivityPointsGraph } from './PostWorkoutSummaryActivityPointsGraph';

const { getString } = liveWorkoutLocalization;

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
        valueUnitPairs={[{ value: points ? `+${value}` : value, unit }]}
      />
    </View>
  );
}

/** The points that the workout earned, by intensity. */
export default function PostWorkoutSummaryActivityPointsCard({ sessionId }: SessionCardProps) {
  const { session } = useWorkout(sessionId);
  const score = session?.sessionScore;

  return (
    <View style={styles.card}>
      <RivuzeSectionHeaderEmphasized
        title={getString('post_workout_summary_primary_hero_activity_points_duration_title')}
      />
      {score?.featureStatus === 'Available' && <EarnedPoints points={score.value} />}
      <PostWorkoutSummaryActivityPointsGraph session={session} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: rivuzeColorsV2.coreWhite },
  earned: { paddingTop: rivuzeSpacing.base, paddingHorizontal: rivuzeSpacing.outsideGutter },
  label: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
});

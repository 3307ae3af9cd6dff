import { StyleSheet, View } from 'react-native';

import { ActivitySessionDetailsHeartRateChart } from '#live-workout/sections';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import type { SessionCardProps } from '../../SessionCardProps';
import { useWorkout } from '../../useWorkout';

/** The heart rate during the workout. */
export default function PostWorkoutSummaryHeartRateTrendCard({ sessionId }: SessionCardProps) {
  const { state, workout } = useWorkout(sessionId);
  // It's not known whether the heart rate was measured.
  if (!workout && state !== 'Loading') return null;

  return (
    <View style={styles.card}>
      {!!workout?.session.heartRateGraphData && (
        <RivuzeSectionHeaderEmphasized
          title={liveWorkoutLocalization.getString(
            'post_workout_summary_heart_rate_trend_section_title',
          )}
        />
      )}
      <View style={styles.chart}>
        <ActivitySessionDetailsHeartRateChart
          heartRateGraphData={workout?.session.heartRateGraphData}
          birthYear={workout?.birthdate?.year}
          isTitleHidden
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: rivuzeColorsV2.coreWhite },
  chart: { paddingTop: rivuzeSpacing.base },
});

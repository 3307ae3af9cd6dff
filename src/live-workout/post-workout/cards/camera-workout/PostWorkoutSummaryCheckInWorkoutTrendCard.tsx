import { StyleSheet, View } from 'react-native';

import { interimExtractFeatureAttributeValueOrNull as valueOf } from '#biometrics/data';
import { createNumberLockupFormatPropsCount } from '#ui/numbers';
import { rivuzeColorsV2 } from '#ui/tokens';

import type { SessionCardProps } from '../../SessionCardProps';
import { useWorkout } from '../../useWorkout';
import { PostWorkoutSummaryCheckInTrendBarGraph } from './PostWorkoutSummaryCheckInTrendBarGraph';
import { PostWorkoutSummaryCheckInTrendBarGraphTitle } from './PostWorkoutSummaryCheckInTrendBarGraphTitle';

/** The repetitions in the last check-ins. */
export default function PostWorkoutSummaryCheckInWorkoutTrendCard({ sessionId }: SessionCardProps) {
  const { session } = useWorkout(sessionId);
  const summary = valueOf(valueOf(session?.checkInWorkout)?.overviewFeature)?.totalRepsSummaries;
  if (!summary?.dataPoints.length) return null;

  const { dataPoints, trend, totalDifference } = summary;
  return (
    <View style={styles.card}>
      <PostWorkoutSummaryCheckInTrendBarGraphTitle
        checkInGraphType="TotalRepsBarChart"
        lockupProps={createNumberLockupFormatPropsCount(totalDifference)}
        weekOverweekTrend={trend}
        previousCheckInDate={dataPoints.at(-2)?.x}
      />
      <PostWorkoutSummaryCheckInTrendBarGraph dataPoints={dataPoints} />
    </View>
  );
}

const styles = StyleSheet.create({ card: { backgroundColor: rivuzeColorsV2.coreWhite } });

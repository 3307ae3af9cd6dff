import { type ComponentType, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { useActivityCurrentWeekPts, useActivityEarnedPts } from '#biometrics/data';
import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import {
  BIWorkflow,
  useEventLoggers,
  withConsumingDefaultPageContext,
} from '#camera-workouts/base';
import { aiwLocalization } from '#camera-workouts/strings';
import type { WorkoutResultsProps } from '#camera-workouts/vocabulary';
import { shouldSyncSpinnerShowing, useSyncState } from '#connectivity/sync-state';
import { navigate } from '#core/navigation';
import { SessionResultsScoreRating } from '#programs/session-rating';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

import { CelebrationText } from './CelebrationText';
import { EarnedPointsComponent } from './EarnedPointsComponent';
import { Highlight, Repetitions } from './exercises';
import { GoodFormExplanation } from './GoodFormExplanation';
import { PerfectReps } from './PerfectReps';
import { ResultsHeader } from './ResultsHeader';
import { WeekPoints } from './WeekPoints';

const { CONGRATULATION } = BIWorkflow;

/**
 * The points of the workout. They come from the stored session, as the health data service
 * calculates them. A workout that was never stored has none.
 */
function usePoints(healthSession: WorkoutResultsProps['healthSession']) {
  const sessionId = healthSession?.instanceMetadata?.ACTIVITY_SESSION_ID;
  const isSyncing = shouldSyncSpinnerShowing(useSyncState());
  const earned = useActivityEarnedPts(sessionId);
  const week = useActivityCurrentWeekPts(sessionId);
  if (healthSession && !sessionId) return { loading: false };

  const loading = isSyncing || earned.type === 'Loading' || week.type === 'Loading';
  return loading
    ? { loading }
    : { loading, earnedPoints: earned.data, weekPoints: week.data?.currentPoints };
}

interface ResultsProps extends WorkoutResultsProps {
  movements: WorkoutsAIMovementsV2;
}

function Results({ movements, healthSession, contentId, onDismiss }: ResultsProps) {
  const { analytics } = useEventLoggers();
  const sessionId = healthSession?.instanceMetadata?.ACTIVITY_SESSION_ID;
  const { loading, earnedPoints, weekPoints } = usePoints(healthSession);
  const { perfectRepsPercentage } = movements;
  const overview = movements.overview.workoutsAIMovementsOverview;

  const reportShown = useEffectEvent(() =>
    analytics.logImpression(CONGRATULATION, CONGRATULATION, CONGRATULATION),
  );
  useEffect(() => reportShown(), []);

  function openInsights() {
    onDismiss();
    if (!sessionId) return;
    navigate('ActivitySessionDetailsPage', {
      sessionId,
      sessionVersion: '',
      onActivitySessionUpdated: () => {},
    });
  }

  return (
    <View>
      <ResultsHeader />
      <View style={styles.content}>
        <CelebrationText perfectReps={perfectRepsPercentage} overview={overview} />
        <View style={styles.figures}>
          <EarnedPointsComponent earnedPoints={earnedPoints} loading={loading} />
          <WeekPoints points={weekPoints} loading={loading} />
          <PerfectReps perfectReps={perfectRepsPercentage} trend={overview?.trend} />
        </View>
        <Highlight movements={movements} />
        <RivuzeDefaultButton
          style="primary"
          size="large"
          title={aiwLocalization('CONGRATULATIONS_WORKOUTS_INSIGHTS')}
          testID="session-results-done-button"
          disabled={!healthSession}
          onPress={openInsights}
        />
        {/* The list is below the button, as many exercises would hide it on a small phone. */}
        <Repetitions movements={movements} />
        <GoodFormExplanation />
        <SessionResultsScoreRating contentId={contentId} />
      </View>
    </View>
  );
}

/**
 * Creates the view with a workout's results. The page that started the workout shows it in a sheet.
 */
export const WorkoutResultsModal = (
  movements: WorkoutsAIMovementsV2,
): ComponentType<WorkoutResultsProps> =>
  withConsumingDefaultPageContext((props) => <Results {...props} movements={movements} />);

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.medium, padding: rivuzeSpacing.base },
  figures: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: rivuzeSpacing.small,
    // The figures are as wide as the picture, as they need the space on a small phone.
    marginHorizontal: -rivuzeSpacing.base,
  },
});

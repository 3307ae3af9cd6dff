/*
 * Shows one workout of today as a feed card that opens the workout's page. The props hold only a
 * day and a session id: the hooks find the workout in the watched summary, along with its
 * sentence, and record its metrics, so the card follows later changes of the summary without a
 * reload. The title, picture and figures are all drawn from that workout.
 */
import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  createSessionPageParams,
  getActiveMilliseconds,
  type ActivitySummaryWorkout,
} from '#activity/data';
import { mapSessionSubtypeToThumbnail } from '#activity/pictures';
import { activityLocalization } from '#activity/strings';
import { interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';
import { navigate } from '#core/navigation';
import { IconActivityActive, RivuzeFeedCard } from '#home/cards';
import { isRelativeTimeEqual } from '#platform/relative-time';
import {
  createNumberLockupFormatPropsDurationHrMinOrMin,
  createNumberLockupFormatPropsPoints,
  RivuzeNumberLockup,
} from '#ui/numbers';
import { formatTime } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { usePresentPeriods } from '../../useWatchedSummary';
import type { WorkoutCardData } from '../cards';
import { homeFeedMetricsRecorder } from '../metrics';
import {
  useActivitySummaryWorkout,
  useLogHomeFeedWorkoutCardUpdatedMetric,
  useWorkoutCelebratoryText,
} from './hooks';

const { getString } = activityLocalization;
const PICTURE_SIZE = 64;

/**
 * The details page takes its parameters from the workout's `legacyEdge`, not from the workout
 * itself.
 */
function openWorkout({ legacyEdge }: ActivitySummaryWorkout) {
  homeFeedMetricsRecorder.recordCounter('workoutCardClick', 'Count', 1);
  navigate('ActivitySessionDetailsPage', createSessionPageParams(legacyEdge));
}

export function ActivityHomeFeedWorkoutCard(props: WorkoutCardData & { cardKey: string }) {
  const workout = useActivitySummaryWorkout(props.relativeTime, props.workoutSessionId);
  // Empty until a sentence is found, and for a workout that wasn't chosen today.
  const sentence = useWorkoutCelebratoryText(workout);
  // This runs before the early return, as hooks must run in the same order on each render. It also
  // needs to see a missing workout, which it reports as deleted if there was one before.
  useLogHomeFeedWorkoutCardUpdatedMetric(workout);
  const { today } = usePresentPeriods();
  // The card vanishes when its workout is gone from the summary, and also once `today` is another
  // day than the one in its props.
  if (!workout || !isRelativeTimeEqual(props.relativeTime, today)) return null;

  const { sessionSubtype, creationType } = workout.legacyEdge;
  const points = interimExtractFeatureAttributeValueOrNull(workout.scoreFeature);
  const duration = createNumberLockupFormatPropsDurationHrMinOrMin(getActiveMilliseconds(workout));

  return (
    <RivuzeFeedCard
      testID="activity-workout-card"
      cardKey={props.cardKey}
      header={getString('home_feed_card_header_title')}
      headerIcon={IconActivityActive}
      rightHeaderText={formatTime(workout.startTime)}
      title={workout.getTimeOfDayActivityText()}
      message={sentence}
      columnConfig="5-1-Col"
      rightColumn={createElement(mapSessionSubtypeToThumbnail(sessionSubtype, creationType), {
        width: PICTURE_SIZE,
      })}
      footer={getString('home_feed_workout_card_footer')}
      onPress={() => openWorkout(workout)}
    >
      <View style={styles.figures}>
        <RivuzeNumberLockup size="base" {...createNumberLockupFormatPropsPoints(points)} />
        <RivuzeNumberLockup size="base" {...duration} />
      </View>
    </RivuzeFeedCard>
  );
}

const styles = StyleSheet.create({ figures: { flexDirection: 'row', gap: rivuzeSpacing.medium } });

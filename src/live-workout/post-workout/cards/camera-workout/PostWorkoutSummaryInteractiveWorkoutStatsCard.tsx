import { StyleSheet, View } from 'react-native';

import { ActivitySessionInteractiveWorkout } from '#live-workout/sections';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { rivuzeColorsV2 } from '#ui/tokens';

import type { SessionCardProps } from '../../SessionCardProps';
import { useWorkout } from '../../useWorkout';

const { getString } = liveWorkoutLocalization;

type Texts = NonNullable<Parameters<typeof ActivitySessionInteractiveWorkout>[0]['texts']>;

const TEXTS: Texts = {
  title: getString('post_workout_summary_interactive_workout_title'),
  exercisesTitle: getString('post_workout_summary_interactive_workout_exercise_dropdown_title'),
  describeReps: ({ completedReps }) =>
    getString('post_workout_summary_interactive_workout_completed_reps_label', { completedReps }),
  describeForm: ({ goodFormPercentage }) => `${goodFormPercentage}%`,
};

/** What the camera has seen of the workout. */
export default function PostWorkoutSummaryInteractiveWorkoutStatsCard({
  sessionId,
}: SessionCardProps) {
  const { session } = useWorkout(sessionId);

  return (
    <View style={styles.card}>
      <ActivitySessionInteractiveWorkout
        workoutsAIMovements={session?.workoutsAIMovementsV2 ?? null}
        texts={TEXTS}
      />
    </View>
  );
}

const styles = StyleSheet.create({ card: { backgroundColor: rivuzeColorsV2.coreWhite } });

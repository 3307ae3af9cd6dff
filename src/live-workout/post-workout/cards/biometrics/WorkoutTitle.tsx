import { Pressable, StyleSheet } from 'react-native';

import { mapSessionSubtypeToActivityName, type ActivityWorkoutSchemaData } from '#activity/data';
import { navigate } from '#core/navigation';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { useProgramContent } from '../../useProgramContent';

const { getString } = liveWorkoutLocalization;

interface WorkoutTitleProps {
  workoutSchemaData: ActivityWorkoutSchemaData | null;
}

/** The workout's title. For a workout of a program, it's a link to it. */
export function WorkoutTitle({ workoutSchemaData }: WorkoutTitleProps) {
  const session = workoutSchemaData?.session;
  const contentId = session?.labsHealthContentId;
  const isFilmed = !!session?.workoutsAIMovementsV2;
  const content = useProgramContent(isFilmed ? null : contentId);

  function getTitle() {
    if (contentId && isFilmed) {
      return getString('post_workout_summary_workout_details_card_interactive_workout_title');
    }
    if (contentId) return content?.contentTitle;
    if (!session?.sessionSubtype) return undefined;
    return getString('post_workout_summary_workout_details_card_title', {
      activityType: mapSessionSubtypeToActivityName(session.sessionSubtype),
    });
  }

  const title = getTitle();
  if (!title) return null;

  const text = (
    <RivuzeText role="heading" aria-level={2} numberOfLines={2} style={styles.title}>
      {title}
    </RivuzeText>
  );
  if (!contentId) return text;

  const page = isFilmed ? 'MyLabsInteractiveWorkoutDetailPage' : 'MyLabsWorkoutDetailPage';
  return (
    <Pressable role="link" accessibilityLabel={title} onPress={() => navigate(page, { contentId })}>
      {text}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.coreWhite },
});

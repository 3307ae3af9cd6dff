/*
 * Shows the insights into a camera workout: an overview with a highlight and a focus area, and
 * below it a closed card with the exercises. The movements become a list of items, and an item's
 * key links it to its video, its frames and the two chosen exercises. A press in the overview or
 * in the list goes through the same function, which opens the exercise with the media known for
 * it.
 */
import { useMemo } from 'react';
import { View } from 'react-native';

import type { WorkoutsAIMovementsFeature, WorkoutsAIMovementsV2 } from '#biometrics/requests';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RowList } from '#ui/lists';

import { ActivitySessionDropdownCard } from './ActivitySessionDropdownCard';
import { createExerciseItems, openExercise, type ExerciseItem } from './exerciseItems';
import { useExerciseMedia } from './exerciseMedia';
import { ExerciseRow, type InteractiveWorkoutTexts } from './ExerciseRow';
import { getRepsText } from './getRepsText';
import { InteractiveWorkoutOverview } from './InteractiveWorkoutOverview';

const { getString } = liveWorkoutLocalization;

const PAGE_TEXTS: InteractiveWorkoutTexts = {
  title: getString('activity_details_interactive_workout_insights_title'),
  exercisesTitle: getString('activity_details_interactive_workout_exercise_title'),
  // The label for good reps is added only to exercises with error support. The others show their
  // plain count.
  describeReps: (item) =>
    item.errorSupport
      ? `${getRepsText(item)} ${getString('activity_details_good_reps_label')}`
      : getRepsText(item),
};

interface InsightsProps {
  movements: WorkoutsAIMovementsV2;
  texts: InteractiveWorkoutTexts;
}

function Insights({ movements, texts }: InsightsProps) {
  // The items are built again when the movements change, and not when just the media arrive.
  const items = useMemo(() => createExerciseItems(movements), [movements]);
  const { videos, frames } = useExerciseMedia();
  // Highlight and focus area may each be missing. The key is then undefined, no item is found, and
  // the overview gets undefined for it.
  const highlight = movements.highlight.workoutsAIMovementsHighlight?.exercise;
  const focus = movements.focusArea.workoutsAIMovementsFocusArea?.exercise;
  // Media are looked up at the press, so the exercise opens even if its video or frame is not
  // there, with undefined in its place.
  const open = (item: ExerciseItem) =>
    openExercise(item, {
      video: videos.get(item.key),
      frame: frames.get(item.key)?.videoPlaceholder,
    });

  return (
    <View testID="activity-interactive-workout-insights">
      <RivuzeSectionHeaderEmphasized title={texts.title} />
      <InteractiveWorkoutOverview
        workoutsAIMovements={movements}
        highlightExerciseData={items.find(({ key }) => key === highlight)}
        focusExerciseData={items.find(({ key }) => key === focus)}
        focusAreaFrameMediaId={focus && frames.get(focus)?.videoFirstFrame}
        focusAreaVideoAsset={focus && videos.get(focus)}
        texts={texts}
        onExercisePress={open}
      />
      <ActivitySessionDropdownCard
        cardId="InteractiveWorkoutExercises"
        defaultOpen={false}
        label={texts.exercisesTitle}
      >
        <RowList>
          {items.map((item) => (
            <ExerciseRow key={item.key} item={item} texts={texts} onPress={open} />
          ))}
        </RowList>
      </ActivitySessionDropdownCard>
    </View>
  );
}

/** What the camera has seen of a workout. */
export function ActivitySessionInteractiveWorkout({
  workoutsAIMovements: feature,
  texts = PAGE_TEXTS,
}: {
  workoutsAIMovements: WorkoutsAIMovementsFeature | null;
  /** By default, the texts are those of the session's page. */
  texts?: InteractiveWorkoutTexts;
}) {
  // Movements count only with the status 'Available'. Insights is a component of its own, so its
  // hooks, the one for the media included, don't run when there is nothing to show.
  const movements = feature?.status === 'Available' && feature.workoutsAIMovementsV2;
  return movements ? <Insights movements={movements} texts={texts} /> : null;
}

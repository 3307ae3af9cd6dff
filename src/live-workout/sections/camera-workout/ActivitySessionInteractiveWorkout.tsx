import { useMemo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { WorkoutsAIMovementsFeature, WorkoutsAIMovementsV2 } from '#biometrics/requests';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { extendsBaseProps } from '#ui/base';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { CaretIcon } from '#ui/icons';
import { RowLine, RowList } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ActivitySessionDropdownCard } from './ActivitySessionDropdownCard';
import { createExerciseItems, openExercise, type ExerciseItem } from './exerciseItems';
import { useExerciseMedia } from './exerciseMedia';
import { getRepsText } from './getRepsText';
import { InteractiveWorkoutOverview } from './InteractiveWorkoutOverview';

const { getString } = liveWorkoutLocalization;

/** What differs between a session's page and its summary. */
interface InteractiveWorkoutTexts {
  title: string;
  exercisesTitle: string;
  /** Below an exercise's name. */
  describeReps: (item: ExerciseItem) => string;
  /** Beside it. */
  describeForm?: (item: ExerciseItem) => string;
}

const PAGE_TEXTS: InteractiveWorkoutTexts = {
  title: getString('activity_details_interactive_workout_insights_title'),
  exercisesTitle: getString('activity_details_interactive_workout_exercise_title'),
  describeReps: (item) =>
    item.errorSupport
      ? `${getRepsText(item)} ${getString('activity_details_good_reps_label')}`
      : getRepsText(item),
};

interface ExerciseRowProps {
  item: ExerciseItem;
  texts: InteractiveWorkoutTexts;
  onPress: () => void;
}

function ExerciseRow({ item, texts, onPress }: ExerciseRowProps) {
  const reps = texts.describeReps(item);
  const form = texts.describeForm?.(item);

  return (
    <View>
      <Pressable
        {...extendsBaseProps({
          accessibilityRole: 'button',
          accessibilityLabel: [item.exerciseName, reps, form].filter(Boolean).join(', '),
          accessibilityHint: getString('activity_details_button_accessibility_hint'),
        })}
        onPress={onPress}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <View style={styles.texts}>
          <RivuzeText numberOfLines={2} style={rivuzeFontsV2.medium}>
            {item.exerciseName}
          </RivuzeText>
          <RivuzeText style={styles.reps}>{reps}</RivuzeText>
        </View>
        {!!form && <RivuzeText style={styles.form}>{form}</RivuzeText>}
        <CaretIcon />
      </Pressable>
      <RowLine />
    </View>
  );
}

interface InsightsProps {
  movements: WorkoutsAIMovementsV2;
  texts: InteractiveWorkoutTexts;
}

function Insights({ movements, texts }: InsightsProps) {
  const items = useMemo(() => createExerciseItems(movements), [movements]);
  const { videos, frames } = useExerciseMedia();
  const highlight = movements.highlight.workoutsAIMovementsHighlight?.exercise;
  const focus = movements.focusArea.workoutsAIMovementsFocusArea?.exercise;

  return (
    <View testID="activity-interactive-workout-insights">
      <RivuzeSectionHeaderEmphasized title={texts.title} />
      <InteractiveWorkoutOverview
        workoutsAIMovements={movements}
        highlightExerciseData={items.find(({ key }) => key === highlight)}
        focusExerciseData={items.find(({ key }) => key === focus)}
        focusAreaFrameMediaId={focus && frames.get(focus)?.videoFirstFrame}
        focusAreaVideoAsset={focus && videos.get(focus)}
      />
      <ActivitySessionDropdownCard
        cardId="InteractiveWorkoutExercises"
        defaultOpen={false}
        label={texts.exercisesTitle}
      >
        <RowList>
          {items.map((item) => (
            <ExerciseRow
              key={item.key}
              item={item}
              texts={texts}
              onPress={() =>
                openExercise(item, {
                  video: videos.get(item.key),
                  frame: frames.get(item.key)?.videoPlaceholder,
                })
              }
            />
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
  /** Those of the session's page, unless given. */
  texts?: InteractiveWorkoutTexts;
}) {
  const movements = feature?.status === 'Available' && feature.workoutsAIMovementsV2;
  return movements ? <Insights movements={movements} texts={texts} /> : null;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 72,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  texts: { flex: 1, paddingVertical: rivuzeSpacing.small },
  form: { ...rivuzeFontsV2.numberBase, marginRight: rivuzeSpacing.small },
  reps: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
});

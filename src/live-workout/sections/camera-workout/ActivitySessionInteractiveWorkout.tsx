import { useMemo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { appLocalization } from '#activity/strings';
import type { WorkoutsAIMovementsFeature, WorkoutsAIMovementsV2 } from '#biometrics/requests';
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

const { getString } = appLocalization;

function ExerciseRow({ item, onPress }: { item: ExerciseItem; onPress: () => void }) {
  const reps = getRepsText(item);
  const label = item.errorSupport
    ? `${reps} ${getString('activity_details_good_reps_label')}`
    : reps;

  return (
    <View>
      <Pressable
        {...extendsBaseProps({
          accessibilityRole: 'button',
          accessibilityLabel: `${item.exerciseName}, ${label}`,
          accessibilityHint: getString('activity_details_button_accessibility_hint'),
        })}
        onPress={onPress}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <View style={styles.texts}>
          <RivuzeText style={rivuzeFontsV2.medium}>{item.exerciseName}</RivuzeText>
          <RivuzeText style={styles.reps}>{label}</RivuzeText>
        </View>
        <CaretIcon />
      </Pressable>
      <RowLine />
    </View>
  );
}

function Insights({ movements }: { movements: WorkoutsAIMovementsV2 }) {
  const items = useMemo(() => createExerciseItems(movements), [movements]);
  const { videos, frames } = useExerciseMedia(movements);
  const highlight = movements.highlight.workoutsAIMovementsHighlight?.exercise;
  const focus = movements.focusArea.workoutsAIMovementsFocusArea?.exercise;

  return (
    <View testID="activity-interactive-workout-insights">
      <RivuzeSectionHeaderEmphasized
        title={getString('activity_details_interactive_workout_insights_title')}
      />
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
        label={getString('activity_details_interactive_workout_exercise_title')}
      >
        <RowList>
          {items.map((item) => (
            <ExerciseRow
              key={item.key}
              item={item}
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
}: {
  workoutsAIMovements: WorkoutsAIMovementsFeature | null;
}) {
  const movements = feature?.status === 'Available' && feature.workoutsAIMovementsV2;
  return movements ? <Insights movements={movements} /> : null;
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
  reps: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
});

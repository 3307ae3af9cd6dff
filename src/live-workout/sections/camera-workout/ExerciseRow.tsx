/*
 * Draws one exercise as a pressable row with a line below it, and defines the set of texts that
 * lets different pages reuse it. The row gets its wording by calling the functions in that set
 * with the exercise, and hands the same exercise back when it's pressed. It neither logs nor
 * navigates; that is left to the caller.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { extendsBaseProps } from '#ui/base';
import { CaretIcon } from '#ui/icons';
import { RowLine } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { ExerciseItem } from './exerciseItems';

/** The texts that differ between a session's page and its summary. */
export interface InteractiveWorkoutTexts {
  title: string;
  exercisesTitle: string;
  /** The text below an exercise's name. */
  describeReps: (item: ExerciseItem) => string;
  /** The text beside an exercise's name. */
  describeForm?: (item: ExerciseItem) => string;
}

/**
 * The caller's functions run during rendering, so they should return a text without side effects.
 */
interface ExerciseRowProps {
  item: ExerciseItem;
  texts: InteractiveWorkoutTexts;
  onPress: (item: ExerciseItem) => void;
}

/** An exercise in a list. A press opens its own page. */
export function ExerciseRow({ item, texts, onPress }: ExerciseRowProps) {
  const reps = texts.describeReps(item);
  // Without describeForm this is undefined, and the row has no text beside the name. The label's
  // filter then drops it too, so that no stray comma is read out: a name and a reps text give
  // "name, reps".
  const form = texts.describeForm?.(item);

  return (
    <View>
      <Pressable
        {...extendsBaseProps({
          accessibilityRole: 'button',
          accessibilityLabel: [item.exerciseName, reps, form].filter(Boolean).join(', '),
          accessibilityHint: liveWorkoutLocalization.getString(
            'activity_details_button_accessibility_hint',
          ),
        })}
        onPress={() => onPress(item)}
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

/**
 * The height is a minimum, so a name that takes two lines can make the row taller instead of being
 * cut off.
 */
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

import { StyleSheet, View } from 'react-native';

import type { WorkoutsAIExercise, WorkoutsAIMovementsV2 } from '#biometrics/requests';
import { aiwLocalization } from '#camera-workouts/strings';
import { MOVEMENT_TYPE_TO_DISPLAY_NAME } from '#camera-workouts/vocabulary';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

type Movements = Pick<WorkoutsAIMovementsV2, 'rounds' | 'highlight'>;

const getName = (exercise: WorkoutsAIExercise) =>
  MOVEMENT_TYPE_TO_DISPLAY_NAME.get(exercise) ?? 'UNKNOWN';

/** The repetitions of all rounds, in the order in which the exercises first appeared. */
function sumUpRepetitions({ rounds }: Movements) {
  const sums = new Map<WorkoutsAIExercise, { completed: number; total: number }>();
  for (const { exercise, completedReps, totalReps } of rounds.flatMap((round) => round.exercises)) {
    const { completed, total } = sums.get(exercise) ?? { completed: 0, total: 0 };
    sums.set(exercise, { completed: completed + completedReps, total: total + totalReps });
  }
  return [...sums];
}

export function Repetitions({ movements }: { movements: Movements }) {
  const sums = sumUpRepetitions(movements);
  if (sums.length === 0) return null;

  return (
    <View style={styles.section}>
      <RivuzeText role="heading" style={[styles.label, styles.quiet]}>
        {aiwLocalization('CONGRATULATIONS_REPETITIONS')}
      </RivuzeText>
      {sums.map(([exercise, sum]) => (
        <View key={exercise} accessible style={styles.row}>
          <RivuzeText style={styles.name}>{getName(exercise)}</RivuzeText>
          <RivuzeText style={rivuzeFontsV2.numberSmall}>
            {aiwLocalization('CONGRATULATIONS_REPETITIONS_DONE', sum)}
          </RivuzeText>
        </View>
      ))}
    </View>
  );
}

/** The exercise that went best. */
export function Highlight({ movements: { highlight } }: { movements: Movements }) {
  const best = highlight.workoutsAIMovementsHighlight;
  if (!best?.exercise) return null;

  return (
    <View style={styles.section}>
      <RivuzeText style={[styles.label, styles.brand]}>
        {aiwLocalization('CONGRATULATIONS_HIGHLIGHT')}
      </RivuzeText>
      <RivuzeText style={styles.best}>{getName(best.exercise)}</RivuzeText>
      <RivuzeText numberOfLines={2}>{best.message}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: rivuzeSpacing.tiny },
  label: rivuzeFontsV2.capsTiny,
  quiet: { color: rivuzeColorsV2.core700 },
  brand: { color: rivuzeColorsV2.brand600 },
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: rivuzeSpacing.small,
  },
  name: { flexShrink: 1 },
  best: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brand700 },
});

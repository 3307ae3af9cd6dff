import { StyleSheet } from 'react-native';

import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import { aiwLocalization, type AiwStringKey } from '#camera-workouts/strings';
import { usePerson } from '#platform/persons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

interface CelebrationTextProps {
  /** The percentage of repetitions in good form. */
  perfectReps: number;
  /** The message about the whole workout. Undefined if it was left early. */
  overview?: WorkoutsAIMovementsV2['overview']['workoutsAIMovementsOverview'];
}

function chooseSentence({ perfectReps, overview }: CelebrationTextProps): AiwStringKey {
  if (!overview) return 'CONGRATULATIONS_PARTIAL_WORKOUT';
  if (perfectReps === 100) return 'CONGRATULATIONS_PERFECT_FORM_OVERALL';
  if (perfectReps === 0) return 'CONGRATULATIONS_ZERO_REPS_CORRECT';
  const half = perfectReps > 50 ? 'ABOVE' : 'BELOW';
  return overview.trend === 'Improvement'
    ? `CONGRATULATIONS_${half}_FIFTY_AND_IMPROVED`
    : `CONGRATULATIONS_${half}_FIFTY`;
}

export function CelebrationText(props: CelebrationTextProps) {
  const [{ name }] = usePerson();
  const sentence = aiwLocalization(chooseSentence(props));

  return (
    <RivuzeText role="heading" style={styles.text}>
      {name ? `${sentence}, ${name}!` : `${sentence}!`}
    </RivuzeText>
  );
}

const styles = StyleSheet.create({
  text: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brand700, textAlign: 'center' },
});

import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStoreSelector } from '#core/store';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { SessionCardProps } from '../SessionCardProps';
import { findPlanWorkout } from './findPlanWorkout';

const { getString } = liveWorkoutLocalization;

const ORDINALS = [1, 2, 3, 4, 5, 6] as const;

/** The parts of the sentence, with the ordinal between them. */
function useAdherenceTextComponent(index: number) {
  const ordinal = ORDINALS[index];
  if (!ordinal) return getString('post_workout_summary_adherence_text_workout_text_other');

  const name = getString(
    `post_workout_summary_adherence_text_workout_text_format_token_workout_${ordinal}`,
  );
  const sentence = getString('post_workout_summary_adherence_text_workout_text_format', {
    replaceToken: name,
  });
  return sentence.split(name).map((piece, position) => (
    <Fragment key={position}>
      {position > 0 && <RivuzeText style={styles.ordinal}>{name}</RivuzeText>}
      {piece}
    </Fragment>
  ));
}

/** Tells which of this week's plan workouts it was. Renders nothing for any other workout. */
export default function PostWorkoutSummaryPfpAdherenceCard({ sessionId }: SessionCardProps) {
  const index = useStoreSelector(({ pfpDomain }) =>
    findPlanWorkout(pfpDomain?.adherence, sessionId),
  );
  const sentence = useAdherenceTextComponent(index);
  if (index === -1) return null;

  return (
    <View style={styles.card}>
      <RivuzeText style={styles.sentence}>{sentence}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: rivuzeSpacing.outsideGutter, backgroundColor: rivuzeColorsV2.coreWhite },
  sentence: { ...rivuzeFontsV2.medium, textAlign: 'center', color: rivuzeColorsV2.baseText },
  ordinal: { fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.brand600 },
});

/*
 * Turns a phrase into the rows of the tooltip: its figures, its descriptors beside an emoji, and a
 * note about playback. The header row and the plain list of texts get their figures from the same
 * function, so rounding and wording agree in both. Durations below one second count as one second
 * there, so 400 ms is formatted as 1000 ms, and a positivity of 70.6 becomes 71.
 */
import { StyleSheet, View } from 'react-native';

import { useAsyncLoader } from '#platform/loading';
import { ONE_SECOND_MS } from '#platform/utilities';
import type { Picture } from '#ui/icons';
import { formatDurationShort } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { capitals, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { Phrase } from '../../../data/records';
import { isAudioPlaybackEnabled } from '../../../features';
import { vbmL10n } from '../../../strings';

const EMOJI_SIZE = 16;

type Figures = Pick<Phrase, 'durationMillis' | 'positivity' | 'energy'>;

/** The figures of a phrase, such as "4s", "Positivity 71" and "Energy 35". */
const describeFigures = ({ durationMillis, positivity, energy }: Figures) => [
  formatDurationShort(Math.max(ONE_SECOND_MS, durationMillis)),
  `${vbmL10n.getString('vbm_positivity_label')} ${Math.round(positivity)}`,
  `${vbmL10n.getString('vbm_energy_label')} ${Math.round(energy)}`,
];

/** All texts of the tooltip. */
export const describePhrase = (phrase: Phrase) => [
  ...describeFigures(phrase),
  ...phrase.descriptors,
];

/**
 * Takes the color out and hands the rest on as figures, so a caller can spread a whole phrase into
 * the props. Each text also serves as its own key, which requires the three texts to differ.
 */
export function PhraseTooltipHeaderInformation({ color, ...figures }: Figures & { color: string }) {
  return (
    <View style={[styles.row, styles.apart]}>
      {describeFigures(figures).map((figure) => (
        <RivuzeText key={figure} style={[rivuzeFontsV2.small, { color }]}>
          {figure}
        </RivuzeText>
      ))}
    </View>
  );
}

interface PhraseTooltipDescriptorsProps {
  color: string;
  descriptors: readonly string[];
  /**
   * Capitalized because JSX treats a lowercase name as a built-in element. Without a picture, the
   * words stand alone.
   */
  Emoji?: Picture;
}

export function PhraseTooltipDescriptors({
  color,
  descriptors,
  Emoji,
}: PhraseTooltipDescriptorsProps) {
  return (
    <View style={styles.row}>
      {Emoji && <Emoji width={EMOJI_SIZE} height={EMOJI_SIZE} testID="tool-tip-emoji" />}
      <RivuzeText style={[styles.descriptors, { color }]}>{descriptors.join(', ')}</RivuzeText>
    </View>
  );
}

/** The place for playback. It's empty, because no sound is stored. */
export function PhraseTooltipPlayback() {
  // The hook runs on every render, before the decision. A falsy value leaves out the row.
  if (!useAsyncLoader(isAudioPlaybackEnabled).value) return null;
  return (
    <RivuzeText testID="playback-not-available" style={styles.playback}>
      {vbmL10n.getString('vbm_session_details_playback_not_available')}
    </RivuzeText>
  );
}

/**
 * The figures may wrap onto another line, while long descriptors shrink to the space beside the
 * emoji and break there.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  apart: { flexWrap: 'wrap', justifyContent: 'space-between' },
  descriptors: { ...rivuzeFontsV2.serifBase, flexShrink: 1 },
  playback: {
    ...rivuzeFontsV2.linkSmallInactive,
    ...capitals,
  },
});

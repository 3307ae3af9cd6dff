/*
 * Draws the distribution as a single strip, in which each heard emotion grows in proportion to its
 * share. The filtered rows feed both the strip and its spoken label, so the two agree. If nothing
 * was heard, a gray bar and a placeholder label take their place.
 */
import { StyleSheet, View } from 'react-native';

import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import type { PEBinPercentageDistribution } from '../../data/records';
import { vbmL10n } from '../../strings';
import { sanitizeEmotionHistogramInput } from './histogramRows';

const EMOJI_SIZE = 16;
const BAR_HEIGHT = 8;

interface UnlabeledEmotionHistogramProps {
  histogramData: PEBinPercentageDistribution;
  histogramWidth: number;
}

/** One bar, divided among the emotions that were heard, each with its face below. */
export function UnlabeledEmotionHistogram({
  histogramData,
  histogramWidth,
}: UnlabeledEmotionHistogramProps) {
  // The rows come ordered from top to bottom, with neutral first. Reversed, they run from left to
  // right as bins 0, 1, 3, 4 and 2, so neutral ends on the right. Shares of 0 must go, because the
  // minimum width would still give them a visible part.
  const heard = sanitizeEmotionHistogramInput(histogramData, 'WITH_NEUTRAL')
    .toReversed()
    .filter(({ percent }) => percent > 0);
  // With nothing heard, the join gives an empty string, which is falsy, so the placeholder label
  // is used below.
  const label = heard.map(({ emotionState, percent }) => `${emotionState} ${percent} %`).join(', ');

  return (
    <View
      accessible
      role="img"
      aria-label={label || vbmL10n.getString('emotion_histogram_placeholder_a11y_label')}
      style={[styles.row, { width: histogramWidth }]}
    >
      {heard.length === 0 && <View style={[styles.bar, styles.nothing]} />}
      {heard.map(({ emotionState, percent, fill, emoji: Emoji }) => (
        <View key={emotionState} style={[styles.part, { flexGrow: percent }]}>
          <View style={[styles.bar, { backgroundColor: fill }]} />
          {Emoji && <Emoji width={EMOJI_SIZE} height={EMOJI_SIZE} />}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: rivuzeSpacing.micro },
  // Each part is wide enough for its face, however small its share.
  part: { flexBasis: 0, minWidth: EMOJI_SIZE, gap: rivuzeSpacing.tiny },
  bar: { height: BAR_HEIGHT, borderRadius: rivuzeSpacing.micro },
  nothing: { flexGrow: 1, backgroundColor: rivuzeColorsV2.core300 },
});

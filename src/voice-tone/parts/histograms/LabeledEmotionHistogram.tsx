/*
 * Draws the shares of the emotions as a list of labeled bars. The distribution becomes ordered
 * rows through `sanitizeEmotionHistogramInput`, and each row gets a bar width from its own share,
 * the largest share and the type. `HistogramRow` then turns that width into a percentage of its
 * track. Missing data keeps the same rows, with a placeholder in place of each share.
 */
import { type DimensionValue, StyleSheet, View } from 'react-native';

import { missingData, platformLocalization } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import {
  EMPTY_PE_BIN_PERCENTAGE_DISTRIBUTION,
  type PEBinPercentageDistribution,
} from '../../data/records';
import {
  calculateBarWidth,
  type EmotionHistogramRow,
  getFlooredPercent,
  hasHistogramData,
  type HistogramType,
  LARGEST_BAR_WIDTH,
  sanitizeEmotionHistogramInput,
} from './histogramRows';

const EMOJI_SIZE = 24;
const BAR_HEIGHT = 12;
/** The width of the longest name on the narrowest phone. */
const LEAST_NAME_WIDTH = 72;
/**
 * This floor applies to the bar and not to the text: a share of 0.3 gets the bar of 1 percent, but
 * 0.3 is what the row shows.
 */
const SMALLEST_PERCENT = 1;

interface LabeledEmotionHistogramProps {
  /** The shares of the emotions. Undefined until they are known. Silence has none. */
  histogramData: PEBinPercentageDistribution | undefined;
  type: HistogramType;
  width?: DimensionValue;
}

/** A bar for each emotion, with its face, its name and its share. */
export function LabeledEmotionHistogram({
  histogramData,
  type,
  width = '100%',
}: LabeledEmotionHistogramProps) {
  const rows = sanitizeEmotionHistogramInput(
    histogramData ?? EMPTY_PE_BIN_PERCENTAGE_DISTRIBUTION,
    type,
  );
  // There are four or five rows, so `Math.max` never runs on an empty list. If all shares are 0,
  // this is 0, and `calculateBarWidth` returns early instead of dividing by it.
  const largest = Math.max(...rows.map(({ percent }) => percent));
  // The check covers all bins, even if the type leaves neutral speech out. Purely neutral speech
  // thus counts as known and gives rows of 0, not placeholders.
  const isKnown = histogramData !== undefined && hasHistogramData(histogramData);

  return (
    <View role="list" style={[styles.rows, { width }]}>
      {rows.map((row) => (
        <HistogramRow
          key={row.emotionState}
          {...row}
          isKnown={isKnown}
          barWidth={calculateBarWidth(
            getFlooredPercent(row.percent, SMALLEST_PERCENT),
            largest,
            type,
          )}
        />
      ))}
    </View>
  );
}

/**
 * The width arrives on a scale that ends at `LARGEST_BAR_WIDTH`, 106. Without neutral speech, a
 * share of 30 beside a largest of 60 arrives as 53 and fills 50% of the track. With neutral
 * speech, 30 stays 30 and fills about 28%.
 */
function HistogramRow({
  emotionState,
  percent,
  fill,
  emoji: Emoji,
  barWidth,
  isKnown,
}: EmotionHistogramRow & { barWidth: number; isKnown: boolean }) {
  const unit = platformLocalization.getString('rivuze_number_lockup_unit_percent');
  const share = isKnown ? `${percent} ${unit}` : missingData.shown;

  return (
    <View
      role="listitem"
      accessible
      aria-label={`${emotionState}, ${isKnown ? share : missingData.spoken}`}
      style={styles.row}
    >
      {Emoji && <Emoji width={EMOJI_SIZE} height={EMOJI_SIZE} />}
      <RivuzeText numberOfLines={1} style={styles.name}>
        {emotionState}
      </RivuzeText>
      <View style={styles.track}>
        <View
          style={[
            styles.bar,
            { width: `${(barWidth / LARGEST_BAR_WIDTH) * 100}%`, backgroundColor: fill },
          ]}
        />
      </View>
      <RivuzeText style={styles.percent}>{share}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: rivuzeSpacing.small },
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  name: {
    ...rivuzeFontsV2.capsSmall,
    flex: 2,
    minWidth: LEAST_NAME_WIDTH,
    color: rivuzeColorsV2.core800,
  },
  track: { flex: 4 },
  bar: { height: BAR_HEIGHT, borderRadius: rivuzeSpacing.micro },
  percent: {
    ...rivuzeFontsV2.small,
    flex: 2,
    color: rivuzeColorsV2.core800,
    textAlign: 'right',
  },
});

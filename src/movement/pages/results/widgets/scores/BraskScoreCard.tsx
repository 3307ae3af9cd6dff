/*
 * Explains one score with the metric's name, the range it falls in, a description and the chart.
 * EmptyBraskScoreCard wraps the same card, filled with example data, in a loading skeleton, so
 * changes to the card's layout reach the placeholder too.
 */
import { StyleSheet, View } from 'react-native';

import { RivuzeSkeletonLoading } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { braskLocalization } from '../../../../strings';
import { getScoreData, type ScoreData } from '../../../../views/scores';
import { ScoreRangeChart } from './ScoreRangeChart';

const { getString } = braskLocalization;

/** Shows the range of a score, and what that means for the metric. */
export function BraskScoreCard({ metric, score, range }: ScoreData) {
  // The visible text and its accessibility label get the same values. Without a range this stays
  // empty, the line is left out, and the description falls back to the metric's general one.
  const bounds = range && { title: range.title, min: range.min, max: range.max };

  return (
    <View style={styles.card}>
      <RivuzeText role="heading" aria-level={3} style={styles.title}>
        {getString(metric)}
      </RivuzeText>
      {bounds && (
        <RivuzeText
          accessibilityLabel={getString('score_category_info_accessible', bounds)}
          style={styles.range}
        >
          {getString('score_category_info', bounds)}
        </RivuzeText>
      )}
      <RivuzeText style={styles.description}>
        {range?.description ?? getString(`${metric}_description`)}
      </RivuzeText>
      <ScoreRangeChart score={score} />
    </View>
  );
}

const BAR_HEIGHT = 20;
/**
 * Made once when the module loads and spread into the card inside the skeleton. Its values serve
 * the layout and aren't a user's result.
 */
const EXAMPLE = getScoreData('posture', 85, null);

/** A placeholder as high as a card usually is. */
export const EmptyBraskScoreCard = () => (
  <RivuzeSkeletonLoading loading testID="brask-empty-score-card" lines={6} height={BAR_HEIGHT}>
    <BraskScoreCard {...EXAMPLE} />
  </RivuzeSkeletonLoading>
);

/**
 * The description grows into spare height, which keeps the chart at the lower edge when a card is
 * higher than its content.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, gap: rivuzeSpacing.tiny },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  range: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  description: { flexGrow: 1, marginTop: rivuzeSpacing.tiny, marginBottom: rivuzeSpacing.base },
});

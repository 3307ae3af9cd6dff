/*
 * Draws one insight: its category, a title, a picture, a description and the current and previous
 * scores. The category selects the texts and the picture through CATEGORIES, and together with the
 * metric it forms the key of the title. It also decides whether the change is shown next to the
 * two figures.
 */
import { StyleSheet, View } from 'react-native';

import type { Picture } from '#ui/icons';
import { createNumberLockupFormatPropsPercentage, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { Score } from '../../../../base/records';
import { braskLocalization, type BraskStringKey } from '../../../../strings';
import { type MetricInsight, MetricTrend } from '../../../../views/scores';
import {
  BraskInsightHighestScore,
  BraskInsightLowestScore,
  BraskInsightTopImprovement,
} from './pictures';

const { getString } = braskLocalization;

/**
 * What a card takes from its category alone; the parts that depend on the metric are looked up by
 * composed keys.
 */
interface Category {
  name: BraskStringKey;
  /** The last part of the key of a metric's title. */
  title: 'highest' | 'lowest' | 'improved';
  /**
   * Capitalized because JSX treats a lowercase tag as a built-in element and not as a variable
   * that holds a component.
   */
  Drawing: Picture;
}

/**
 * The Record type demands an entry for each category of MetricInsight, so a new category doesn't
 * compile until it has its texts and picture here.
 */
const CATEGORIES: Record<MetricInsight['category'], Category> = {
  'HIGHEST SCORE': {
    name: 'insights_highest_score',
    title: 'highest',
    Drawing: BraskInsightHighestScore,
  },
  'LOWEST SCORE': {
    name: 'insights_lowest_score',
    title: 'lowest',
    Drawing: BraskInsightLowestScore,
  },
  'TOP IMPROVEMENT': {
    name: 'insights_top_improvement',
    title: 'improved',
    Drawing: BraskInsightTopImprovement,
  },
};

/**
 * Joins the metric and the category's last part into a key: mobility with HIGHEST SCORE gives
 * mobility_highest. The strings therefore need a key for each such pair, except for the total
 * score, which gets the same title in any category.
 */
function titleOf({ metric, category }: MetricInsight): string {
  // The total score isn't compared with the others.
  if (metric === 'totalScore') return getString('totalScore_improved');
  return getString(`${metric}_${CATEGORIES[category].title}`);
}

interface FigureProps {
  /**
   * Serves as the key of the label and also selects the look: the previous score is subdued.
   */
  header: 'current' | 'previous';
  score: Score;
}

/**
 * For the current score the condition is false, and spreading false adds no props, so the lockup
 * keeps its own text styles.
 */
const Figure = ({ header, score }: FigureProps) => (
  <View>
    <RivuzeText style={styles.header}>{getString(header)}</RivuzeText>
    <RivuzeNumberLockup
      size="medium"
      {...createNumberLockupFormatPropsPercentage(score)}
      {...(header === 'previous' && {
        valueTextStyle: styles.subdued,
        unitTextStyle: styles.subdued,
      })}
    />
  </View>
);

/** Shows a score beside that of the assessment before. */
export function InsightDisplayCard(insight: MetricInsight) {
  const { metric, category, newScore, prevScore } = insight;
  // Renamed parts would break the tag below, since Drawing is used directly as a component.
  const { name, Drawing } = CATEGORIES[category];

  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <View style={styles.titles}>
          <RivuzeText style={styles.category}>{getString(name)}</RivuzeText>
          <RivuzeText role="heading" aria-level={3} textBreakStrategy="simple" style={styles.title}>
            {titleOf(insight)}
          </RivuzeText>
        </View>
        <Drawing width={PICTURE_SIZE} height={PICTURE_SIZE} />
      </View>
      <RivuzeText style={styles.message}>{getString(`${metric}_description`)}</RivuzeText>
      <View style={styles.figures}>
        {category !== 'HIGHEST SCORE' && (
          <MetricTrend
            newScore={newScore}
            prevScore={prevScore}
            arrowSize="large"
            numberSize="large"
            scoreToDisplay="delta"
          />
        )}
        <View style={styles.pair}>
          <Figure header="current" score={newScore} />
          <Figure header="previous" score={prevScore} />
        </View>
      </View>
    </View>
  );
}

/**
 * Width and height of the square picture. The titles beside it take the rest of the row and wrap
 * there.
 */
const PICTURE_SIZE = 72;

/**
 * The card and its message both grow. In a card that is higher than its content, the message takes
 * up the spare height and the figures stay at the lower edge.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, gap: rivuzeSpacing.small },
  top: { flexDirection: 'row', gap: rivuzeSpacing.small },
  titles: { flex: 1, gap: rivuzeSpacing.tiny },
  category: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.brandText },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  message: { flexGrow: 1, color: rivuzeColorsV2.core700 },
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    columnGap: rivuzeSpacing.base,
    rowGap: rivuzeSpacing.small,
  },
  pair: { flexDirection: 'row', gap: rivuzeSpacing.base },
  header: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.core700 },
  subdued: { color: rivuzeColorsV2.core700 },
});

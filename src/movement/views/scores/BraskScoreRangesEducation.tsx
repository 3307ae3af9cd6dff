import { StyleSheet, View } from 'react-native';

import { RivuzeHorizontalSwiperSection } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeShadowsV2, rivuzeSpacing } from '#ui/tokens';

import type { Score } from '../../base/records';
import { braskLocalization } from '../../strings';
import { BraskSectionHeader } from '../controls';
import {
  rangeToScoreEducationData,
  SCORE_RANGE_NAMES,
  scoreToRangeName,
  type ScoreRangeName,
} from './bands';
import { renderParagraphs } from './paragraphs';
import { ScoreRangeGradientBar } from './ScoreRangeGradientBar';

const { getString } = braskLocalization;

const BraskScoreEducationText = () => (
  <RivuzeText style={styles.introduction}>
    <RivuzeText style={styles.lead}>{getString('brask_score_education_first_line')}</RivuzeText>
    {getString('brask_score_education_paragraph')}
  </RivuzeText>
);

function RangeCard({ name, index }: { name: ScoreRangeName; index: number }) {
  const { title, minValue: min, maxValue: max, text } = rangeToScoreEducationData(name);

  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <RivuzeText
          role="heading"
          aria-level={3}
          accessibilityLabel={getString('score_range_title_info_accessible', { title, min, max })}
          style={styles.title}
        >
          {getString('score_range_title_info', { title, min, max })}
        </RivuzeText>
        {renderParagraphs(text)}
      </View>
      <ScoreRangeGradientBar index={index} />
    </View>
  );
}

interface LatestScoreProps {
  /** The latest score. The carousel opens at its range. */
  latestUserScore?: Score;
}

function BraskScoreRangesCarousel({ latestUserScore }: LatestScoreProps) {
  const place = SCORE_RANGE_NAMES.findIndex((name) => name === scoreToRangeName(latestUserScore));

  return (
    <View style={styles.carousel}>
      <RivuzeHorizontalSwiperSection
        testID="brask-score-ranges"
        data={SCORE_RANGE_NAMES}
        size="large"
        firstCardIndex={Math.max(0, place)}
        headerContent={
          <BraskSectionHeader
            title={getString('brask_score_ranges_title')}
            titleSuffix={String(SCORE_RANGE_NAMES.length)}
          />
        }
        renderItemContent={(name, index) => <RangeCard name={name} index={index} />}
      />
    </View>
  );
}

/** Explains what a movement score is, and what its ranges mean. */
export const BraskScoreRangesEducation = ({ latestUserScore }: LatestScoreProps) => (
  <View>
    <BraskScoreEducationText />
    <BraskScoreRangesCarousel latestUserScore={latestUserScore} />
  </View>
);

const styles = StyleSheet.create({
  introduction: { ...rivuzeFontsV2.paragraphBase, margin: rivuzeSpacing.medium },
  lead: { fontFamily: fontsV2.orlen.bold },
  carousel: {
    ...rivuzeShadowsV2.shadow200,
    paddingBottom: rivuzeSpacing.small,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  card: { flexGrow: 1, justifyContent: 'space-between', paddingBottom: rivuzeSpacing.base },
  texts: {
    gap: rivuzeSpacing.small,
    padding: rivuzeSpacing.base,
    paddingBottom: rivuzeSpacing.medium,
  },
  title: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.brandText },
});

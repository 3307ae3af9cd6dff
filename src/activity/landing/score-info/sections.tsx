import { StyleSheet, View } from 'react-native';

import { getIntensityName } from '#activity/graphs';
import { mapSessionSubtypeToThumbnail } from '#activity/pictures';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import {
  LEVELS_BY_EFFORT,
  ScoreInfoActivityScoreInfo,
  ScoreInfoBike,
  ScoreInfoCat,
  ScoreInfoCircles,
  ScoreInfoSummary,
} from '../pictures';
import { Heading, Paragraph } from '../prose';

const GUIDE_PICTURE = 72;
const GUIDE = [
  ['High', mapSessionSubtypeToThumbnail('Running')],
  ['Medium', mapSessionSubtypeToThumbnail('Cycling')],
  ['Low', mapSessionSubtypeToThumbnail('Walking')],
  ['None', ScoreInfoCat],
] as const;

export function ScoreInfoTitleDescription({ hasBand }: { hasBand: boolean }) {
  return (
    <>
      <View style={styles.section}>
        <View style={styles.titleRow}>
          <View style={styles.third}>
            <Heading text="score_info_title_description_title" />
          </View>
          <View style={styles.twoThirds}>
            <ScoreInfoBike width="100%" />
          </View>
        </View>
        <Paragraph
          text={hasBand ? 'score_info_title_description_description' : 'activity_ftue_paragraph'}
        />
      </View>
      {hasBand && (
        <View style={[styles.catRow, styles.tinted]}>
          <ScoreInfoCat width={GUIDE_PICTURE} />
        </View>
      )}
    </>
  );
}

export function ScoreInfoHowToEarn() {
  return (
    <View style={[styles.section, styles.tinted, styles.belowCat]}>
      <Heading text="score_info_how_to_earn_title" />
      <View style={styles.raised}>
        <ScoreInfoActivityScoreInfo width="100%" />
        <View aria-hidden style={styles.captions}>
          {LEVELS_BY_EFFORT.map((level) => (
            <RivuzeText key={level} style={styles.caption}>
              {getIntensityName(level)}
            </RivuzeText>
          ))}
        </View>
      </View>
      <Paragraph text="score_info_how_to_earn_description_0" />
      <Paragraph text="score_info_how_to_earn_description_1" />
      <Paragraph text="score_info_how_to_earn_description_2" />
    </View>
  );
}

export function ScoreInfoHowToEarnDigitalOnly() {
  return (
    <View style={[styles.section, styles.tinted]}>
      <Heading text="score_info_how_to_earn_title" />
      <Paragraph text="score_info_how_to_earn_digital_only_description" />
    </View>
  );
}

export function ScoreInfoWhy() {
  return (
    <View style={styles.section}>
      <Heading text="score_info_why_title" />
      <Paragraph text="score_info_why_description_top" />
      <ScoreInfoCircles width="100%" />
      <Paragraph text="score_info_why_description_bottom" />
    </View>
  );
}

export function ScoreInfoGuide() {
  return (
    <View style={styles.section}>
      <Heading text="score_info_guide_title" />
      {GUIDE.map(([level, Picture]) => (
        <View key={level} style={styles.guideRow}>
          <Picture width={GUIDE_PICTURE} height={GUIDE_PICTURE} />
          <View style={styles.third}>
            <RivuzeText style={rivuzeFontsV2.h5}>{getIntensityName(level)}</RivuzeText>
            <Paragraph text={`score_info_guide_${level}`} />
          </View>
        </View>
      ))}
    </View>
  );
}

export function ScoreInfoCountSummary({ hasBand }: { hasBand: boolean }) {
  return (
    <View style={[styles.section, styles.tinted]}>
      <Heading isCentred text="score_info_count_summary_title" />
      <ScoreInfoSummary width="100%" />
      <Paragraph
        isCentred
        text={
          hasBand
            ? 'score_info_count_summary_description'
            : 'score_info_count_summary_digital_only_description'
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  tinted: { backgroundColor: rivuzeColorsV2.brand000 },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingBottom: rivuzeSpacing.small,
    borderBottomWidth: 2,
    borderBottomColor: rivuzeColorsV2.core400,
  },
  third: { flex: 1 },
  twoThirds: { flex: 2 },
  catRow: {
    alignItems: 'flex-end',
    paddingTop: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  belowCat: { paddingTop: 0 },
  raised: {
    ...rivuzeShadowsV2.shadow100,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  captions: { flexDirection: 'row', paddingBottom: rivuzeSpacing.base },
  caption: { ...rivuzeFontsV2.small, flex: 1, textAlign: 'center', color: rivuzeColorsV2.core800 },
  guideRow: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
});

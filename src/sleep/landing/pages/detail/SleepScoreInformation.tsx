import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { SCORE_THRESHOLDS } from '../../../data/summary';
import { SleepEducationCard0, SleepEducationCard2, SleepSheepBand } from '../../../pictures';
import { sleepLocalization, type SleepStringKey } from '../../../strings';
import { selectScoreUnit } from '../../figures';

const { getString } = sleepLocalization;

const COLUMN_WIDTH = 210;
const PICTURE_WIDTH = 120;

/** The scores that earn each word. The better one begins where it ends. */
const RATINGS = SCORE_THRESHOLDS.map(({ from }, index) => {
  const better = SCORE_THRESHOLDS[index - 1]?.from;
  return { from, end: better ?? 100, last: better ? better - 1 : 100 };
});

const Paragraph = ({ text }: { text: SleepStringKey }) => (
  <RivuzeText style={rivuzeFontsV2.paragraphBase}>{getString(text)}</RivuzeText>
);

const Heading = ({ text }: { text: SleepStringKey }) => (
  <RivuzeText role="heading" aria-level={2} style={styles.heading}>
    {getString(text)}
  </RivuzeText>
);

interface PointsProps {
  picture: Picture;
  /** The middle part of the texts' keys. */
  points: readonly ('calm' | 'evening' | 'length' | 'rhythm' | 'room' | 'stages')[];
}

/** Titles with a sentence each, beside a picture. */
function Points({ picture: Picture, points }: PointsProps) {
  return (
    <View style={styles.besidePicture}>
      <Picture width={PICTURE_WIDTH} />
      <View style={styles.column}>
        {points.map((point) => (
          <View key={point}>
            <RivuzeText style={styles.pointTitle}>
              {getString(`sleep_score_info_${point}_title`)}
            </RivuzeText>
            <RivuzeText style={rivuzeFontsV2.small}>
              {getString(`sleep_score_info_${point}_description`)}
            </RivuzeText>
          </View>
        ))}
      </View>
    </View>
  );
}

/** Where on the way from 0 to 100 each word stands. */
function RatingsChart() {
  return RATINGS.map(({ from, end, last }) => (
    <View key={from} accessible style={styles.rating}>
      <RivuzeText style={styles.ratingName}>{selectScoreUnit(from)}</RivuzeText>
      <View style={styles.track}>
        <View style={[styles.range, { left: `${from}%`, width: `${end - from}%` }]} />
      </View>
      <RivuzeText style={styles.ratingRange}>
        {getString('sleep_score_info_range', { from: String(from), to: String(last) })}
      </RivuzeText>
    </View>
  ));
}

const Section = ({ title, children }: PropsWithChildren<{ title: SleepStringKey }>) => (
  <View style={styles.section}>
    <Heading text={title} />
    {children}
  </View>
);

const Divider = () => <View style={styles.divider} />;

export function SleepScoreInformation() {
  const { width } = useSafeWindowDimensions();

  return (
    <>
      <View style={styles.section}>
        <Paragraph text="sleep_score_info_intro" />
      </View>
      <SleepSheepBand width={width} />
      <Section title="sleep_score_info_score_title">
        <Points picture={SleepEducationCard0} points={['length', 'calm', 'stages']} />
      </Section>
      <Divider />
      <Section title="sleep_score_info_chart_title">
        <RatingsChart />
        <Paragraph text="sleep_score_info_chart_description" />
      </Section>
      <Divider />
      <Section title="sleep_score_info_night_title">
        <Paragraph text="sleep_score_info_night_description" />
      </Section>
      <Divider />
      <Section title="sleep_score_info_improve_title">
        <Points picture={SleepEducationCard2} points={['rhythm', 'room', 'evening']} />
      </Section>
    </>
  );
}

const TRACK_HEIGHT = rivuzeSpacing.small;

const styles = StyleSheet.create({
  section: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  heading: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brandText },
  divider: {
    height: StyleSheet.hairlineWidth,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    backgroundColor: rivuzeColorsV2.core400,
  },
  besidePicture: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  column: { width: COLUMN_WIDTH, flexShrink: 1, gap: rivuzeSpacing.base },
  pointTitle: { ...rivuzeFontsV2.medium, fontFamily: fontsV2.orlen.bold },
  rating: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  ratingName: { ...rivuzeFontsV2.base, fontFamily: fontsV2.orlen.bold, minWidth: 48 },
  ratingRange: { ...rivuzeFontsV2.small, minWidth: 64, color: rivuzeColorsV2.core800 },
  track: {
    flex: 1,
    height: TRACK_HEIGHT,
    borderRadius: TRACK_HEIGHT / 2,
    backgroundColor: rivuzeColorsV2.core200,
  },
  range: {
    height: TRACK_HEIGHT,
    borderRadius: TRACK_HEIGHT / 2,
    backgroundColor: rivuzeColorsV2.space400,
  },
});

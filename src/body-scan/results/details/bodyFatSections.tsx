import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { navigate } from '#core/navigation';
import { Gender } from '#platform/health-data';
import { RivuzeSectionHeaderUnderlined } from '#ui/headers';
import { kilogramsToPounds } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import {
  fontsV2,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectForMireoLite,
  selectStyleForMireoLite,
} from '#ui/tokens';

import { fetchStats, MetricType } from '../../charts';
import { VbcScoreDpFigureF, VbcScoreDpFigureM, VbcSlowChanges } from '../../pictures';
import { vbcLocalization, type VbcStringKey } from '../../strings';
import { nameOfPeople } from './people';

interface SectionProps {
  containerStyle?: StyleProp<ViewStyle>;
}

const Heading = ({ text }: { text: VbcStringKey }) => (
  <RivuzeText role="heading" aria-level={2} style={styles.heading}>
    {vbcLocalization(text)}
  </RivuzeText>
);

const Paragraph = ({ text }: { text: VbcStringKey }) => (
  <RivuzeText style={rivuzeFontsV2.paragraphBase}>{vbcLocalization(text)}</RivuzeText>
);

const BANDS = [
  { name: 'too_high', color: 'warning' },
  { name: 'recommended', color: 'recommended' },
  { name: 'too_low', color: 'warning' },
] as const;

/** Says what each range means. */
export const BodyFatGuide = memo(function BodyFatGuide({ containerStyle }: SectionProps) {
  return (
    <View style={[styles.section, containerStyle]}>
      <Heading text="vbc_body_score_detail_page_guide" />
      <View style={styles.rule} />
      <View style={styles.bands}>
        {BANDS.map(({ name, color }) => (
          <View key={name} style={[styles.band, styles[color]]}>
            <RivuzeText style={rivuzeFontsV2.h5}>
              {vbcLocalization(`vbc_body_score_detail_page_${name}`)}
            </RivuzeText>
            <RivuzeText>{vbcLocalization(`vbc_body_score_detail_page_${name}_detail`)}</RivuzeText>
          </View>
        ))}
      </View>
    </View>
  );
});

export const Accuracy = memo(function Accuracy({ containerStyle }: SectionProps) {
  return (
    <View style={[styles.section, containerStyle]}>
      <Heading text="vbc_body_score_detail_page_accuracy" />
      <Paragraph text="vbc_accuracy_claim" />
      <RivuzeText style={styles.link} onPress={() => navigate('ClinicalValidation')}>
        {vbcLocalization('clinical_ingress_cta_inline')}
      </RivuzeText>
    </View>
  );
});

export const BodyFatVsBmi = memo(function BodyFatVsBmi({ containerStyle }: SectionProps) {
  return (
    <View style={[styles.section, containerStyle]}>
      <Heading text="vbc_body_score_detail_page_body_fat_vs_bmi" />
      <Paragraph text="vbc_body_score_detail_page_body_fat_vs_bmi_new" />
    </View>
  );
});

/** Says how fast body fat changes. */
export function Expectations({ containerStyle }: SectionProps) {
  return (
    <View style={[styles.section, containerStyle]}>
      <Heading text="vbc_body_score_detail_page_expectations" />
      <View style={styles.besidePicture}>
        <Paragraph text="vbc_body_score_detail_page_expectations_body" />
      </View>
      <View style={styles.corner}>
        <VbcSlowChanges width="100%" />
      </View>
    </View>
  );
}

interface UnderstandingProps extends SectionProps {
  gender?: Gender;
}

/** Says what the figure stands for. */
export const Understanding = memo(function Understanding(props: UnderstandingProps) {
  const Figure = props.gender === Gender.Female ? VbcScoreDpFigureF : VbcScoreDpFigureM;

  return (
    <View style={[styles.section, styles.row, props.containerStyle]}>
      <View style={styles.words}>
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {vbcLocalization('vbc_body_score_detail_page_understanding_title_new')}
        </RivuzeText>
        <Paragraph text="vbc_body_score_detail_page_understanding_your_result_body" />
      </View>
      <View style={styles.figure}>
        <Figure width="100%" />
      </View>
    </View>
  );
});

interface AboutProps extends UnderstandingProps {
  ageInYears?: number;
}

function describePopulation(ageInYears?: number, gender?: Gender): string | undefined {
  if (ageInYears === undefined || !gender) return undefined;
  const weight = fetchStats(ageInYears, gender, MetricType.Weight);
  const bodyFat = fetchStats(ageInYears, gender, MetricType.BodyFat);
  if (!weight || !bodyFat) return undefined;

  const inPounds = (kilograms: number) => String(Math.round(kilogramsToPounds(kilograms)));
  return vbcLocalization('vbc_body_score_detail_page_about_new', {
    gender: nameOfPeople(gender),
    ageMin: String(bodyFat.lowerAgeLimit),
    ageMax: String(bodyFat.upperAgeLimit),
    p01BF: String(bodyFat.p01),
    p99BF: String(bodyFat.p99),
    p01Weight: inPounds(weight.p01),
    p99Weight: inPounds(weight.p99),
    minCutoffBF: String(bodyFat.cutoffMin),
    maxCutoffBF: String(bodyFat.cutoffMax),
  });
}

/** Says how body fat and weight are spread among people of that age and sex. */
export const About = memo(function About({ containerStyle, ageInYears, gender }: AboutProps) {
  const population = describePopulation(ageInYears, gender);

  return (
    <View style={containerStyle}>
      <RivuzeSectionHeaderUnderlined title={vbcLocalization('vbc_body_score_detail_page_about')} />
      {population && <RivuzeText style={styles.population}>{population}</RivuzeText>}
    </View>
  );
});

/** The color of ranges that aren't recommended. It is mild, so as not to accuse anybody. */
const WARNING_COLOR = '#F3D7C0';
const LINK_PADDING = (minTouchSize - rivuzeFontsV2.linkBase.lineHeight) / 2;

const styles = StyleSheet.create({
  section: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  heading: {
    ...selectStyleForMireoLite(rivuzeFontsV2.h4, rivuzeFontsV2.capsMedium),
    color: rivuzeColorsV2.brandText,
  },
  title: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
  rule: { height: rivuzeSpacing.micro, backgroundColor: rivuzeColorsV2.core400 },
  bands: { gap: rivuzeSpacing.micro },
  band: { gap: rivuzeSpacing.tiny, padding: rivuzeSpacing.base },
  warning: { backgroundColor: WARNING_COLOR },
  recommended: { backgroundColor: rivuzeColorsV2.brand250 },
  // The link is on a colored ground.
  link: {
    ...rivuzeFontsV2.linkBase,
    alignSelf: 'flex-start',
    // Makes the link large enough for a finger, without a larger gap above.
    paddingVertical: LINK_PADDING,
    marginTop: -LINK_PADDING,
    // In the lite look, only this distinguishes it from the text above.
    textDecorationLine: selectForMireoLite('underline', 'none'),
    color: selectForMireoLite(rivuzeColorsV2.lightBaseLink, rivuzeColorsV2.brand650),
  },
  besidePicture: { marginRight: '33%' },
  corner: { position: 'absolute', right: 0, bottom: 0, width: '33%' },
  row: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 2, gap: rivuzeSpacing.base },
  figure: { flex: 1 },
  population: {
    ...rivuzeFontsV2.paragraphBase,
    padding: rivuzeSpacing.outsideGutter,
  },
});

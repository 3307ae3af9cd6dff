/*
 * Lays out the lower part of an eating style's sheet: a chart of its macronutrient targets, then
 * lists of benefits, pitfalls and key foods, and a tip. Small local components build this up, with
 * bullet lists placed inside titled sections. Headings use levels 2 and 3, which leaves level 1 to
 * the style's name in the summary above. Test IDs are derived from the caller's ID, so nested
 * parts stay distinguishable.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { MacronutrientRatio } from '#nutrition/client';
import { generateTestId, VerticalSpacer } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { ThingsToKnow } from '../catalogue/eatingStyles';
import { MacroNutrientChart } from './chart';

/**
 * These parts are joined to the caller's test ID, so tests that look for the combined IDs depend
 * on them.
 */
const MACRONUTRIENTS_TEST_ID = 'eating-style-macros';
const THINGS_TO_KNOW_TEST_ID = 'eating-style-things-to-know';
const CHART_TEST_ID = 'chart';

/**
 * Heads one of the two halves. Its level must stay above that of the section titles, or screen
 * readers get a wrong outline.
 */
const Header = ({ children }: { children: string }) => (
  <RivuzeText role="heading" aria-level={2} style={styles.header}>
    {children}
  </RivuzeText>
);

/**
 * A titled block that takes any content: bullets for the lists, plain text for the tip.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <RivuzeText role="heading" aria-level={3} style={styles.title}>
      {title}
    </RivuzeText>
    {children}
  </View>
);

/**
 * The key joins the text with its place, so that a line that occurs twice still gets two different
 * keys. An empty list leaves just the title.
 */
const BulletSection = ({ title, texts }: { title: string; texts: readonly string[] }) => (
  <Section title={title}>
    {texts.map((text, place) => (
      <View key={`key-${text}-${place}`} style={styles.bullet}>
        <View style={styles.dot} />
        <RivuzeText style={[styles.text, styles.bulletText]}>{text}</RivuzeText>
      </View>
    ))}
  </Section>
);

/**
 * Takes the facts as separate props, because its parent spreads the whole object into it.
 */
const EatingStyleThingsToKnow = (props: ThingsToKnow & { testID: string }) => (
  <View testID={props.testID}>
    <Header>{getString('eating_style_things_to_know')}</Header>
    <BulletSection
      title={getString('eating_style_potential_benefits')}
      texts={props.potentialBenefits}
    />
    <BulletSection
      title={getString('eating_style_potential_pitfalls')}
      texts={props.potentialPitfalls}
    />
    <BulletSection title={getString('eating_style_key_foods')} texts={props.keyFoods} />
    <Section title={getString('eating_style_pro_tip')}>
      <RivuzeText style={styles.text}>{props.proTip}</RivuzeText>
    </Section>
  </View>
);

interface EatingStyleDetailsProps {
  macroNutrientRatios: MacronutrientRatio;
  thingsToKnow: ThingsToKnow;
  /**
   * Styles the outermost view, which lets the sheet set the padding around both halves.
   */
  detailsStyle?: StyleProp<ViewStyle>;
  testID: string;
}

/** The targets of a style, and facts about it. */
export function EatingStyleDetails(props: EatingStyleDetailsProps) {
  // Kept in a variable because it is used twice: as the ID of the chart's block and as the base of
  // the chart's own ID.
  const macrosTestId = generateTestId(props.testID, MACRONUTRIENTS_TEST_ID);

  return (
    <View testID={props.testID} style={props.detailsStyle}>
      <View testID={macrosTestId}>
        <Header>{getString('eating_style_macronutrient_targets')}</Header>
        <MacroNutrientChart
          ratios={props.macroNutrientRatios}
          chartStyleOverride={styles.besideLegend}
          testID={generateTestId(macrosTestId, CHART_TEST_ID)}
        />
      </View>
      <VerticalSpacer height={rivuzeSpacing.medium} />
      <EatingStyleThingsToKnow
        {...props.thingsToKnow}
        testID={generateTestId(props.testID, THINGS_TO_KNOW_TEST_ID)}
      />
    </View>
  );
}

/**
 * Width, height, rounding and top margin all derive from this, so the dot stays round and centered
 * when the size changes. With a line height of 24 and a dot of 4, the margin would be (24 - 4) / 2
 * = 10.
 */
const DOT_SIZE = rivuzeSpacing.tiny;

/**
 * The bullet text must be able to shrink. React Native doesn't shrink items in a row by default,
 * so a long text would run past the edge rather than wrap beside its dot.
 */
const styles = StyleSheet.create({
  header: { ...rivuzeFontsV2.capsBase, color: rivuzeColorsV2.brandText },
  besideLegend: { marginRight: rivuzeSpacing.medium },
  section: { marginTop: rivuzeSpacing.base, gap: rivuzeSpacing.tiny },
  title: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.coreDark },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.coreDark },
  bullet: { flexDirection: 'row', gap: rivuzeSpacing.small },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    // This centers the dot on the first line.
    marginTop: (rivuzeFontsV2.base.lineHeight - DOT_SIZE) / 2,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: rivuzeColorsV2.coreDark,
  },
  bulletText: { flexShrink: 1 },
});

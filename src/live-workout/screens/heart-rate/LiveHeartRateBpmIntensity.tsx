/*
 * Draws a pulse, its unit and a three-part bar, and gives the whole group one spoken label. The
 * pulse goes through the shared number formatter for the eye and through a localized sentence for
 * screen readers, so the two texts are made separately. The intensity arrives ready-made and isn't
 * checked against the pulse.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import type { HeartRateIntensity } from '#live-workout/heart-rate';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { createTestIDProp } from '#ui/base';
import { createNumberLockupFormatPropsHeartRate } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 as colors, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const { getString } = liveWorkoutLocalization;

export interface LiveHeartRateBpmIntensityProps {
  intensity: HeartRateIntensity;
  /**
   * Undefined, null and 0 all count as no heart rate.
   */
  bpm?: number | null;
  /** By default, the bar is below the number. */
  order?: 'intensitybar-on-top';
  /** Whether to show the figure's name in place of its unit while there is no heart rate. */
  showDefaultHRLabel: boolean;
  /** The colors match the screen behind the bar. */
  intensityBarColorConfigType: 'LiveWorkout' | 'LiveHeartRate';
  /** Shown in place of a missing heart rate. */
  defaultValue?: string;
  intensityBarStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  bpmValueStyle?: StyleProp<TextStyle>;
  bpmUnitStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/**
 * The order is that of the bar's segments. As 'unknown' isn't among them, an unknown intensity
 * leaves every segment unmarked.
 */
const ZONES = ['low', 'medium', 'high'] as const;

/**
 * With 'LiveWorkout', the zone shows only by the marked segment's place, height and solid white.
 * With 'LiveHeartRate', the color changes too.
 */
const ZONE_COLORS = {
  LiveWorkout: { low: colors.coreWhite, medium: colors.coreWhite, high: colors.coreWhite },
  LiveHeartRate: {
    low: colors.tropical250,
    medium: colors.tropical300,
    high: colors.tropical400,
  },
};

/**
 * The sentence needs both a pulse and a known intensity. With a bpm of 80 and 'unknown', the
 * figure still shows 80, but the label says that there is no heart rate.
 */
function describe({ bpm, intensity }: LiveHeartRateBpmIntensityProps): string {
  if (!bpm || intensity === 'unknown') {
    return getString('live_heart_rate_unknown_accessibility_label');
  }
  return getString('live_heart_rate_accessibility_label', {
    bpm,
    intensity: getString(`live_heart_rate_intensity_${intensity}`),
  });
}

/** The heart rate with a bar that marks its intensity. */
export function LiveHeartRateBpmIntensity(props: LiveHeartRateBpmIntensityProps) {
  const { bpm, intensity, order, intensityBarColorConfigType: screen } = props;
  // Turns 0 and null into undefined, so that the formatter sees one kind of missing value. Its
  // text for that case is shown unless defaultValue replaces it.
  const [{ value, unit }] = createNumberLockupFormatPropsHeartRate(bpm || undefined).valueUnitPairs;
  const isNamed = !bpm && props.showDefaultHRLabel;

  // Built once and placed either before or after the figure, depending on the order.
  const bar = (
    <View style={[styles.bar, props.intensityBarStyle]}>
      {ZONES.map((zone) => (
        <View
          key={zone}
          style={[
            styles.zone,
            zone === intensity && [styles.marked, { backgroundColor: ZONE_COLORS[screen][zone] }],
          ]}
        />
      ))}
    </View>
  );

  return (
    <View
      {...createTestIDProp(props.testID)}
      accessible
      role="group"
      accessibilityLabel={describe(props)}
      style={[styles.container, props.containerStyle]}
    >
      {order === 'intensitybar-on-top' && bar}
      {/* On an iPhone, a new figure that VoiceOver may read would cut off what it's saying. */}
      <View aria-hidden style={styles.figure}>
        <RivuzeText style={[rivuzeFontsV2.numberLive, styles.text, props.bpmValueStyle]}>
          {bpm ? value : (props.defaultValue ?? value)}
        </RivuzeText>
        <RivuzeText style={[rivuzeFontsV2.unitHero, styles.text, props.bpmUnitStyle]}>
          {isNamed ? getString('live_heart_rate_default_label') : unit}
        </RivuzeText>
      </View>
      {order === undefined && bar}
    </View>
  );
}

/**
 * A plain segment is 6 high with a radius of 3, and the marked one 12 high with a radius of 6, so
 * both have fully round ends. The bar centers its segments, so the marked one grows equally
 * upwards and downwards.
 */
const THICKNESS = 6;

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: rivuzeSpacing.tiny },
  text: { color: colors.coreWhite },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: rivuzeSpacing.medium,
    gap: rivuzeSpacing.tiny,
  },
  zone: {
    width: rivuzeSpacing.large,
    height: THICKNESS,
    borderRadius: THICKNESS / 2,
    backgroundColor: 'rgba(255, 255, 255, 0.34)',
  },
  marked: { height: 2 * THICKNESS, borderRadius: THICKNESS },
});

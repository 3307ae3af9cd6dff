import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Flame from 'lucide-react-native/icons/flame';
import Footprints from 'lucide-react-native/icons/footprints';
import Heart from 'lucide-react-native/icons/heart';
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import { StyleSheet, View } from 'react-native';

import type { ActivityWorkoutSession } from '#activity/data';
import { interimExtractFeatureAttributeValueOrNull as extractBiometrics } from '#biometrics/data';
import { liveWorkoutLocalization, type LiveWorkoutStringKey } from '#live-workout/strings';
import type { Activity } from '#presentation/schema';
import { useIsSmallWindowWidth } from '#ui/base';
import { wrapSvgWithColor } from '#ui/icons';
import { formatFigureShort, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing, subjectColors } from '#ui/tokens';

import type { SessionCardProps } from '../../SessionCardProps';
import { useWorkout } from '../../useWorkout';
import { extractOverallFormScore } from './cameraFigures';

type Biometrics = NonNullable<
  Activity.PostWorkoutSummarySecondaryHeroBiometricWidgetV2['secondaryHeroBiometrics']
>;

export interface PostWorkoutSummarySecondaryHeroBiometricCardProps extends SessionCardProps {
  /** The figures, in the order in which they show. */
  biometrics?: Biometrics;
}

const ICONS = {
  FORM_SCORE: wrapSvgWithColor(BadgeCheck, subjectColors.activity),
  TOTAL_CALORIES: wrapSvgWithColor(Flame, subjectColors.activity),
  TOTAL_STEPS: wrapSvgWithColor(Footprints, subjectColors.activity),
  AVG_HEART_RATE: wrapSvgWithColor(Heart, subjectColors.heart),
  MAX_HEART_RATE: wrapSvgWithColor(HeartPulse, subjectColors.heart),
};

interface Metric {
  icon: keyof typeof ICONS;
  caption: LiveWorkoutStringKey;
  read: (session: ActivityWorkoutSession) => number | null;
  unit?: string;
}

/** How the figures look. Null for those that the summary doesn't show yet. */
const METRICS: Record<Biometrics[number]['stringValue'], Metric | null> = {
  FormScore: {
    icon: 'FORM_SCORE',
    caption: 'post_workout_summary_secondary_hero_metrics_good_form_text',
    read: extractOverallFormScore,
    unit: '%',
  },
  TotalCalories: {
    icon: 'TOTAL_CALORIES',
    caption: 'post_workout_summary_secondary_hero_metrics_calories_text',
    read: ({ calories }) => extractBiometrics(calories),
  },
  TotalSteps: {
    icon: 'TOTAL_STEPS',
    caption: 'post_workout_summary_secondary_hero_metrics_steps_text',
    read: ({ steps }) => extractBiometrics(steps),
  },
  AvgBpm: {
    icon: 'AVG_HEART_RATE',
    caption: 'post_workout_summary_secondary_hero_metrics_avg_heart_rate_text',
    read: ({ averageHeartRate }) => extractBiometrics(averageHeartRate),
  },
  MaxBpm: {
    icon: 'MAX_HEART_RATE',
    caption: 'post_workout_summary_secondary_hero_metrics_max_heart_rate_text',
    read: ({ maxHeartRate }) => extractBiometrics(maxHeartRate),
  },
  RepsTrend: null,
  RPE: null,
};

/** The length of "12,345", the longest number that fits in large type. */
const LONGEST = 6;

function SecondaryHeroMetrics({ metric, value }: { metric: Metric; value: number }) {
  const MetricIcon = ICONS[metric.icon];
  const isNarrow = useIsSmallWindowWidth();
  const text = formatFigureShort(value, 3);

  return (
    <View accessible style={styles.metric}>
      <MetricIcon style={styles.icon} />
      <View style={styles.figure}>
        <RivuzeNumberLockup
          // A longer number would wrap.
          size={isNarrow || text.length > LONGEST ? 'medium' : 'extraLarge'}
          valueUnitPairs={[{ value: text, unit: metric.unit }]}
        />
        <RivuzeText style={styles.caption}>
          {liveWorkoutLocalization.getString(metric.caption)}
        </RivuzeText>
      </View>
    </View>
  );
}

interface RenderSecondaryHeroMetricsProps {
  biometric: Biometrics[number];
  /** The workout. Null while it loads. */
  session: ActivityWorkoutSession | null;
}

/** A missing figure leaves its place empty. */
function RenderSecondaryHeroMetrics({ biometric, session }: RenderSecondaryHeroMetricsProps) {
  const metric = METRICS[biometric.stringValue];
  const value = session && metric?.read(session);

  return (
    <View style={styles.slot}>
      {metric && !!value && <SecondaryHeroMetrics metric={metric} value={value} />}
    </View>
  );
}

/** The figures below the most important ones. */
export default function PostWorkoutSummarySecondaryHeroBiometricCard({
  sessionId,
  biometrics = [],
}: PostWorkoutSummarySecondaryHeroBiometricCardProps) {
  const { session } = useWorkout(sessionId);

  return (
    <View style={styles.card}>
      {biometrics.map((biometric) => (
        <RenderSecondaryHeroMetrics
          key={biometric.stringValue}
          biometric={biometric}
          session={session}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingBottom: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  slot: { width: '50%' },
  metric: {
    flexDirection: 'row',
    gap: rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.small,
    paddingRight: rivuzeSpacing.small,
  },
  icon: { marginTop: rivuzeSpacing.small },
  figure: { flex: 1 },
  caption: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
});

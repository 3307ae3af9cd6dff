import { StyleSheet, View } from 'react-native';

import { getActiveMilliseconds, type ActivityWorkoutSession } from '#activity/data';
import { interimExtractFeatureAttributeValueOrNull as extractBiometrics } from '#biometrics/data';
import { liveWorkoutLocalization, type LiveWorkoutStringKey } from '#live-workout/strings';
import type { Activity } from '#presentation/schema';
import { useIsSmallWindowWidth } from '#ui/base';
import {
  createNumberLockupFormatPropsCount,
  createNumberLockupFormatPropsDurationHrMinOrMin,
  createNumberLockupFormatPropsPercentage,
  RivuzeNumberLockup,
  type NumberLockupFormatProps,
} from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { SessionCardProps } from '../../SessionCardProps';
import { useWorkout } from '../../useWorkout';
import { countRepetitions, extractOverallFormScore } from './cameraFigures';

type Biometrics = NonNullable<
  Activity.PostWorkoutSummaryPrimaryHeroBiometricWidgetV2['primaryHeroBiometrics']
>;

export interface PostWorkoutSummaryPrimaryHeroBiometricCardProps extends SessionCardProps {
  /** The figures, in the order in which they show. */
  biometrics?: Biometrics;
}

type Name = Biometrics[number]['stringValue'];

interface Metric {
  caption: LiveWorkoutStringKey;
  read: (session: ActivityWorkoutSession) => number | null;
  format: (value: number | null) => NumberLockupFormatProps;
}

const METRICS: Record<Name, Metric> = {
  FormScore: {
    caption: 'post_workout_summary_primary_hero_form_score',
    read: extractOverallFormScore,
    format: createNumberLockupFormatPropsPercentage,
  },
  TotalReps: {
    caption: 'post_workout_summary_primary_hero_total_reps',
    read: countRepetitions,
    format: createNumberLockupFormatPropsCount,
  },
  Duration: {
    caption: 'post_workout_summary_primary_hero_duration',
    read: getActiveMilliseconds,
    format: createNumberLockupFormatPropsDurationHrMinOrMin,
  },
  ActivityPointsEarned: {
    caption: 'post_workout_summary_primary_hero_activity_points',
    read: ({ sessionScore }) => extractBiometrics(sessionScore),
    format: createNumberLockupFormatPropsCount,
  },
};

interface PrimaryHeroMetricsProps {
  /** The workout. Null while it loads. */
  session: ActivityWorkoutSession | null;
  names: readonly Name[];
}

export function PrimaryHeroMetrics({ session, names }: PrimaryHeroMetricsProps) {
  const isNarrow = useIsSmallWindowWidth();

  return (
    <View style={styles.card}>
      {names.map((name) => {
        const { caption, read, format } = METRICS[name];
        return (
          <View key={name} accessible style={styles.metric}>
            <RivuzeNumberLockup
              size={isNarrow ? 'large' : 'huge'}
              {...format(session && read(session))}
            />
            <RivuzeText style={styles.caption}>
              {liveWorkoutLocalization.getString(caption)}
            </RivuzeText>
          </View>
        );
      })}
    </View>
  );
}

/** The workout's most important figures. */
export default function PostWorkoutSummaryPrimaryHeroBiometricCard({
  sessionId,
  biometrics = [],
}: PostWorkoutSummaryPrimaryHeroBiometricCardProps) {
  const { session } = useWorkout(sessionId);

  return (
    <PrimaryHeroMetrics
      session={session}
      names={biometrics.map(({ stringValue }) => stringValue)}
    />
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: rivuzeSpacing.medium,
    paddingVertical: rivuzeSpacing.medium,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  // A duration with hours and minutes may need more than half of the width.
  metric: { minWidth: '50%', paddingRight: rivuzeSpacing.small },
  caption: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
});

import { StyleSheet, View } from 'react-native';

import {
  getActiveMilliseconds,
  mapSessionSubtypeToActivityName,
  type ActivityWorkoutSchemaData,
} from '#activity/data';
import { liveWorkoutLocalization, type LiveWorkoutStringKey } from '#live-workout/strings';
import type { CreationType } from '#platform/health-data';
import {
  createNumberLockupFormatPropsDurationHrMinOrMin,
  createNumberLockupFormatPropsEmpty,
  createNumberLockupFormatPropsTime,
  type NumberLockupFormatProps,
} from '#ui/numbers';
import { formatDay } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { PICTURE_BELOW_HEADER } from '../../pictureMeasures';
import type { SessionCardProps } from '../../SessionCardProps';
import { useWorkout } from '../../useWorkout';
import { WorkoutTitle } from './WorkoutTitle';

const ORIGINS: Record<CreationType, LiveWorkoutStringKey> = {
  Automatic: 'post_workout_summary_origin_band',
  EditedAutomatic: 'post_workout_summary_origin_band',
  External: 'post_workout_summary_origin_external',
  LiveWorkout: 'post_workout_summary_origin_live',
  Manual: 'post_workout_summary_origin_manual',
  WorkoutsAI: 'post_workout_summary_origin_camera',
};

function extractSessionOriginName(workout: ActivityWorkoutSchemaData | null): string {
  const creationType = workout?.session.creationType;
  return creationType ? liveWorkoutLocalization.getString(ORIGINS[creationType]) : '';
}

const toText = ({ valueUnitPairs }: NumberLockupFormatProps) =>
  valueUnitPairs.map(({ value, unit }) => (unit ? `${value} ${unit}` : value)).join(' ');

interface WorkoutDetailsProps {
  workout: ActivityWorkoutSchemaData | null;
}

function WorkoutDetailsRowBiometrics({ workout }: WorkoutDetailsProps) {
  const { startTime, sessionSubtype } = workout?.session ?? {};
  const milliseconds = workout && getActiveMilliseconds(workout.session);
  const duration = milliseconds
    ? createNumberLockupFormatPropsDurationHrMinOrMin(milliseconds)
    : createNumberLockupFormatPropsEmpty();
  const time = createNumberLockupFormatPropsTime(startTime?.toFormat('HH:mm'));

  const texts = [
    startTime && formatDay(startTime),
    `${toText(duration)}, ${toText(time)}`,
    sessionSubtype && mapSessionSubtypeToActivityName(sessionSubtype),
  ].filter(Boolean);

  return (
    <View accessible style={styles.details}>
      <View style={styles.row}>
        {texts.map((text) => (
          <View key={text} style={styles.detail}>
            <View style={styles.dot} />
            <RivuzeText style={styles.text}>{text}</RivuzeText>
          </View>
        ))}
      </View>
    </View>
  );
}

/** The workout's type and time, in white on the header's picture. */
export function WorkoutDetails({ workout }: WorkoutDetailsProps) {
  return (
    <View style={styles.card}>
      <RivuzeText style={styles.text}>{extractSessionOriginName(workout)}</RivuzeText>
      <WorkoutTitle workoutSchemaData={workout} />
      <WorkoutDetailsRowBiometrics workout={workout} />
    </View>
  );
}

export default function PostWorkoutSummaryWorkoutDetailsCard({ sessionId }: SessionCardProps) {
  return <WorkoutDetails workout={useWorkout(sessionId).workout} />;
}

const styles = StyleSheet.create({
  card: {
    minHeight: PICTURE_BELOW_HEADER,
    justifyContent: 'flex-end',
    gap: rivuzeSpacing.tiny,
    paddingVertical: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  // A dot at the start of a line separates nothing, so it's placed outside and cut off.
  details: { overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: rivuzeSpacing.small,
    marginLeft: -(rivuzeSpacing.tiny + rivuzeSpacing.small),
  },
  detail: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  text: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.coreWhite },
  dot: {
    width: rivuzeSpacing.tiny,
    height: rivuzeSpacing.tiny,
    borderRadius: rivuzeSpacing.micro,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});

/*
 * Lays out the top row of a running workout, with the active time at one end and the band's state
 * at the other.
 */
import { StyleSheet, View } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';

import { LiveWorkoutBandStateIndicator } from './LiveWorkoutBandStateIndicator';
import { LiveWorkoutTimer, type LiveWorkoutTimerProps } from './LiveWorkoutTimer';

const SHARE_BELOW = 0.08;

/**
 * The timer's own `isTimerActive` is left out here and filled from `isActive`, while the times
 * pass through unchanged.
 */
interface LiveWorkoutHeaderProps extends Omit<LiveWorkoutTimerProps, 'isTimerActive'> {
  isActive: boolean;
}

export function LiveWorkoutHeader({ isActive, ...times }: LiveWorkoutHeaderProps) {
  const { height } = useSafeWindowDimensions();

  // The space below grows with the safe height and is rounded down to whole units: 812 * 0.08 =
  // 64.96 gives 64.
  return (
    <View
      testID="LiveWorkoutHeader"
      style={[styles.row, { paddingBottom: Math.floor(height * SHARE_BELOW) }]}
    >
      <LiveWorkoutTimer {...times} isTimerActive={isActive} />
      <LiveWorkoutBandStateIndicator testID="LiveWorkoutBandStateIndicator" />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});

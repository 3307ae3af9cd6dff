/*
 * Shows the current heart rate with its intensity bar above it. The band's state decides first: in
 * the error state, the rate and intensity that were passed in are ignored. What is left then sets
 * both the figure and its brightness, so a missing rate is dimmed together with its unit.
 */
import { StyleSheet } from 'react-native';

import type { HeartRateIntensity } from '#live-workout/heart-rate';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { LiveHeartRateBpmIntensity } from '../../heart-rate/LiveHeartRateBpmIntensity';
import type { LiveHeartRateState } from '../../heart-rate/resolveLiveHeartRateState';
import { usePhoneSize } from '../usePhoneSize';
import { NOT_CURRENT_OPACITY } from './notCurrentOpacity';

export interface LiveWorkoutHeartRateIndicatorProps {
  bandState: LiveHeartRateState;
  heartRate?: number;
  intensity?: HeartRateIntensity;
  testID?: string;
}

export function LiveWorkoutHeartRateIndicator(props: LiveWorkoutHeartRateIndicatorProps) {
  const { isLargePhone } = usePhoneSize();
  const isInError = props.bandState === 'Error';
  // The `||` also turns a rate of 0 into undefined, so 0 counts as no reading: it's passed on as
  // missing and dimmed. A rate of 72 stays 72 at full opacity, unless the band is in error.
  const bpm = isInError ? undefined : props.heartRate || undefined;
  const brightness = { opacity: bpm ? 1 : NOT_CURRENT_OPACITY };

  return (
    <LiveHeartRateBpmIntensity
      testID={props.testID}
      bpm={bpm}
      intensity={isInError ? 'unknown' : (props.intensity ?? 'unknown')}
      order="intensitybar-on-top"
      showDefaultHRLabel
      defaultValue="--"
      intensityBarColorConfigType="LiveWorkout"
      intensityBarStyle={[styles.bar, isLargePhone && styles.barOnLargePhone]}
      bpmValueStyle={[rivuzeFontsV2.numberHuge, brightness]}
      bpmUnitStyle={[rivuzeFontsV2.unitHuge, brightness]}
    />
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: rivuzeSpacing.medium, marginVertical: 12 },
  barOnLargePhone: { marginVertical: rivuzeSpacing.medium },
});

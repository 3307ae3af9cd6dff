import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { HeartRateIntensity } from '#live-workout/heart-rate';

export interface LiveHeartRateBpmIntensityProps {
  intensity: HeartRateIntensity;
  bpm?: number | null;
  /** The bar stands below the number, unless given. */
  order?: 'intensitybar-on-top';
  showDefaultHRLabel: boolean;
  /** The colours go with the screen behind them. */
  intensityBarColorConfigType: 'LiveWorkout' | 'LiveHeartRate';
  /** In place of a missing heart rate. */
  defaultValue?: string;
  intensityBarStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  bpmValueStyle?: StyleProp<TextStyle>;
  bpmUnitStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** The heart rate with a bar that marks its intensity. Not drawn yet. */
export function LiveHeartRateBpmIntensity(_props: LiveHeartRateBpmIntensityProps) {
  return null;
}

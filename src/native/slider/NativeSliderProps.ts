import type { StyleProp, ViewStyle } from 'react-native';

export interface NativeSliderProps {
  /** The value. The thumb follows the finger by itself, and moves here whenever this changes. */
  value: number;
  minimumValue: number;
  maximumValue: number;
  /** The size of the steps. Without it, the thumb moves freely. */
  step?: number;
  disabled?: boolean;
  onValueChange?: (value: number) => void;
  /** Called when the finger or the key is released. */
  onSlidingComplete?: (value: number) => void;
  /** The color of the thumb, and of the track before it. */
  color?: string;
  accessibilityLabel: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

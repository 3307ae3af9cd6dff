import type { StyleProp, ViewStyle } from 'react-native';

export interface NativeSliderProps {
  /** The thumb follows the finger by itself, and moves here whenever this changes. */
  value: number;
  minimumValue: number;
  maximumValue: number;
  /** Without one, it moves freely. */
  step?: number;
  disabled?: boolean;
  onValueChange?: (value: number) => void;
  /** When the finger or the key is lifted. */
  onSlidingComplete?: (value: number) => void;
  /** The colour of the thumb, and of the track up to it. */
  color?: string;
  accessibilityLabel: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

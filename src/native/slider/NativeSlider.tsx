import Slider from '@react-native-community/slider';
import { StyleSheet } from 'react-native';

import type { NativeSliderProps } from './NativeSliderProps';

export function NativeSlider({ color, style, ...rest }: NativeSliderProps) {
  return (
    <Slider
      {...rest}
      minimumTrackTintColor={color}
      thumbTintColor={color}
      style={[styles.slider, style]}
    />
  );
}

const styles = StyleSheet.create({ slider: { height: 48 } });

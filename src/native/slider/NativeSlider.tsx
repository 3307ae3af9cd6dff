// The version stays at 5.2.1. The next one adds a gesture that takes the finger from an iPhone's slider:
// each drag is also completed at its start, and whoever scrolls a page across a slider moves it.
import Slider from '@react-native-community/slider';
import { useRef } from 'react';
import { type AccessibilityActionEvent, StyleSheet, View } from 'react-native';

import { isIOS } from '#native';

import type { NativeSliderProps } from './NativeSliderProps';
import { useThumb } from './useThumb';

/** How many of VoiceOver's swipes lead from end to end, as with the system's own slider. */
const SWIPES = 10;

/** After this time a value counts that was set without a finger, as nobody lets go of it. */
const REST_MS = 500;

/**
 * The library only completes what a finger moves, and not what TalkBack or a key does. For VoiceOver
 * its view even hides the system's slider, so there the view around it is the slider.
 */
export function NativeSlider({ color, style, ...props }: NativeSliderProps) {
  const { minimumValue, maximumValue, step = 0, disabled, onSlidingComplete } = props;
  const [value, moveThumb] = useThumb(props.value);
  const isHeld = useRef(false);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const range = maximumValue - minimumValue;

  function change(to: number) {
    props.onValueChange?.(to);
    clearTimeout(rest.current);
    if (!isHeld.current) rest.current = setTimeout(() => onSlidingComplete?.(to), REST_MS);
  }

  function swipe({ nativeEvent }: AccessibilityActionEvent) {
    if (disabled) return;
    const stride = step ? Math.max(1, Math.round(range / SWIPES / step)) * step : range / SWIPES;
    const to = nativeEvent.actionName === 'increment' ? value + stride : value - stride;
    const within = Math.min(maximumValue, Math.max(minimumValue, to));
    moveThumb(within);
    change(within);
  }

  const voiceOverProps = {
    accessible: true,
    role: 'slider',
    'aria-label': props.accessibilityLabel,
    'aria-disabled': disabled,
    'aria-valuemin': 0,
    'aria-valuemax': 100,
    'aria-valuenow': Math.round((100 * (value - minimumValue)) / range),
    onAccessibilityAction: swipe,
  } as const;

  return (
    <View {...(isIOS() && voiceOverProps)} style={style}>
      <Slider
        {...props}
        value={value}
        onSlidingStart={() => {
          isHeld.current = true;
          clearTimeout(rest.current);
        }}
        onValueChange={change}
        onSlidingComplete={(to) => {
          isHeld.current = false;
          onSlidingComplete?.(to);
        }}
        minimumTrackTintColor={color}
        thumbTintColor={color}
        style={styles.slider}
      />
    </View>
  );
}

const styles = StyleSheet.create({ slider: { height: 48 } });

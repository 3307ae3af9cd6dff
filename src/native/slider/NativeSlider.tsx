// The version stays at 5.2.1. The next one adds a gesture that takes the finger from an iPhone's slider:
// each drag is also completed at its start, and whoever scrolls a page across a slider moves it.
import Slider from '@react-native-community/slider';
import { useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { isIOS } from '#native';

import type { NativeSliderProps } from './NativeSliderProps';

/** How many of VoiceOver's swipes lead from end to end, as with the system's own slider. */
const SWIPES = 10;
const DIRECTIONS: Partial<Record<string, number>> = { increment: 1, decrement: -1 };
const ACTIONS = Object.keys(DIRECTIONS).map((name) => ({ name }));

/**
 * What VoiceOver reads and moves. The library's view hides the system's slider from it, and can't be
 * moved itself.
 */
function describeToVoiceOver(props: NativeSliderProps): ViewProps {
  const { value, minimumValue, maximumValue, step = 0, disabled } = props;
  const range = maximumValue - minimumValue;

  function move(direction: number) {
    const stride = step ? Math.max(1, Math.round(range / SWIPES / step)) * step : range / SWIPES;
    const to = Math.min(maximumValue, Math.max(minimumValue, value + direction * stride));
    props.onValueChange?.(to);
    props.onSlidingComplete?.(to);
  }

  return {
    accessible: true,
    role: 'slider',
    'aria-label': props.accessibilityLabel,
    'aria-disabled': disabled,
    accessibilityValue: {
      min: 0,
      max: 100,
      now: Math.round((100 * (value - minimumValue)) / range),
    },
    accessibilityActions: ACTIONS,
    onAccessibilityAction({ nativeEvent }) {
      const direction = DIRECTIONS[nativeEvent.actionName];
      if (direction && !disabled) move(direction);
    },
  };
}

/** Within this time, a finger that moves the thumb is reported. */
const REPORTED_WITHIN_MS = 500;

/** Completes each move of TalkBack, which has no finger on the thumb and so never releases it. */
function useCompletion({ onValueChange, onSlidingComplete }: NativeSliderProps) {
  const isHeld = useRef(false);
  const completing = useRef<ReturnType<typeof setTimeout>>(undefined);

  return {
    onSlidingStart() {
      isHeld.current = true;
      clearTimeout(completing.current);
    },
    onValueChange(value: number) {
      onValueChange?.(value);
      clearTimeout(completing.current);
      if (isHeld.current) return;
      completing.current = setTimeout(() => onSlidingComplete?.(value), REPORTED_WITHIN_MS);
    },
    onSlidingComplete(value: number) {
      isHeld.current = false;
      onSlidingComplete?.(value);
    },
  };
}

export function NativeSlider(props: NativeSliderProps) {
  const { color, style, ...rest } = props;
  const completion = useCompletion(props);

  return (
    <View {...(isIOS() && describeToVoiceOver(props))} style={style}>
      <Slider
        {...rest}
        {...completion}
        minimumTrackTintColor={color}
        thumbTintColor={color}
        style={styles.slider}
      />
    </View>
  );
}

const styles = StyleSheet.create({ slider: { height: 48 } });

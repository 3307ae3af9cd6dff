import { useEffect, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet } from 'react-native';

import { hasNativeAnimationDriver } from '#native/animation';
import { extendsBaseProps, type RivuzeBaseProps, useReducedMotion } from '#ui/base';
import { IcoDoneWhite, spinnerAnimation as SpinnerAnimation } from '#ui/icons';
import { disabledOpacity, rivuzeColorsV2, rivuzeDurations, rivuzeSpacing } from '#ui/tokens';

import { slopAround } from '../measures';
import { type SwitchValueProps, useSwitchValue } from './useSwitchValue';

export interface RivuzeToggleSwitchProps
  extends SwitchValueProps, Omit<RivuzeBaseProps, 'children'> {
  disabled?: boolean;
  /** Whether to wait as for a late answer: with a spinner, and ignoring presses. */
  loading?: boolean;
}

const WIDTH = 52;
const HEIGHT = rivuzeSpacing.large;
const RIM = rivuzeSpacing.tiny;
const THUMB = HEIGHT - 2 * RIM;

function useSlide(isOn: boolean) {
  const end = isOn ? 1 : 0;
  const isMotionReduced = useReducedMotion();
  const [{ position, ...slide }] = useState(() => {
    const value = new Animated.Value(end);
    const translateX = value.interpolate({ inputRange: [0, 1], outputRange: [0, WIDTH - HEIGHT] });
    return { position: value, tint: { opacity: value }, thumb: { transform: [{ translateX }] } };
  });

  useEffect(() => {
    const animation = Animated.timing(position, {
      toValue: end,
      duration: isMotionReduced ? 0 : rivuzeDurations.press,
      easing: Easing.out(Easing.ease),
      useNativeDriver: hasNativeAnimationDriver,
    });
    animation.start();
    return () => animation.stop();
  }, [position, end, isMotionReduced]);

  return slide;
}

/** An on/off switch. It has no text, so pass an `accessibilityLabel`. */
export function RivuzeToggleSwitch(props: RivuzeToggleSwitchProps) {
  const { disabled = false, loading = false } = props;
  const { isOn, isWaiting, flip } = useSwitchValue(props);
  const slide = useSlide(isOn);
  const isBusy = isWaiting || loading;

  return (
    <Pressable
      {...extendsBaseProps({ accessibilityRole: 'switch', ...props })}
      aria-checked={isOn}
      aria-busy={isBusy}
      disabled={disabled || isBusy}
      onPress={flip}
      hitSlop={slopAround(HEIGHT)}
      style={[styles.track, disabled && styles.disabled, props.containerStyle]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, styles.tint, slide.tint]} />
      <Animated.View style={[styles.thumb, slide.thumb]}>
        {isBusy && <SpinnerAnimation width={THUMB - RIM} />}
        {!isBusy && isOn && (
          <IcoDoneWhite width={rivuzeSpacing.base} color={rivuzeColorsV2.brand600} />
        )}
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  track: {
    width: WIDTH,
    height: HEIGHT,
    padding: RIM,
    borderRadius: HEIGHT / 2,
    backgroundColor: rivuzeColorsV2.core600,
  },
  disabled: { opacity: disabledOpacity },
  tint: { borderRadius: HEIGHT / 2, backgroundColor: rivuzeColorsV2.brand600 },
  thumb: {
    alignItems: 'center',
    justifyContent: 'center',
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});

/*
 * Fades its children by one animated opacity and keeps them mounted throughout, so a hidden layer
 * still runs its effects. Each change of visibility stops the running fade and starts the opposite
 * one from the current opacity.
 */
import { type PropsWithChildren, useEffect, useRef } from 'react';
import { Animated, Easing, StyleSheet, useAnimatedValue } from 'react-native';

import { easeTo } from '#ui/layout';
import { rivuzeDurations } from '#ui/tokens';

const FIRST_DELAY_MS = 300;
const DELAY_MS = 150;
const LEAVING_MS = 100;
const easing = Easing.out(Easing.quad);

/** One of several layers in the same place. It appears once the one before it has gone. */
export function FadingLayer({ isVisible, children }: PropsWithChildren<{ isVisible: boolean }>) {
  const opacity = useAnimatedValue(0);
  // Leaving takes 100 ms and appearing waits 150 ms, which leaves a gap of 50 ms between two
  // layers that swap.
  const delay = useRef(FIRST_DELAY_MS);

  useEffect(() => {
    const fade = isVisible
      ? Animated.sequence([
          Animated.delay(delay.current),
          easeTo(opacity, 1, rivuzeDurations.fade, easing),
        ])
      : easeTo(opacity, 0, LEAVING_MS, easing);
    // Set only after the sequence above has read the old value. A layer that starts hidden uses up
    // the long first delay too.
    delay.current = DELAY_MS;
    fade.start();
    return () => fade.stop();
  }, [opacity, isVisible]);

  return (
    <Animated.View aria-hidden={!isVisible} style={[styles.layer, { opacity }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', pointerEvents: 'none' },
});

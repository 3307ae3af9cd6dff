/*
 * Draws a heart whose picture depends on the band's state and the intensity, and whose scale is
 * animated. A known intensity on a connected band gives an endless beat; every other case eases to
 * a fixed size. All motion goes through one animated scale, which an effect drives only while the
 * page is focused and the app is active.
 */
import { useEffect } from 'react';
import { Animated, Easing, type StyleProp, useAnimatedValue, type ViewStyle } from 'react-native';

import { useIsPageFocused } from '#core/navigation';
import type { HeartRateIntensity } from '#live-workout/heart-rate';
import { useAppState } from '#platform/utilities';
import { useReducedMotion } from '#ui/base';
import { easeTo } from '#ui/layout';
import { disabledOpacity, rivuzeDurations } from '#ui/tokens';

import {
  LiveHrHeartSpace200,
  LiveHrHeartTropical250,
  LiveHrHeartTropical300,
  LiveHrHeartTropical400,
} from './pictures';
import type { LiveHeartRateState } from './resolveLiveHeartRateState';

interface LiveHeartRateVisualProps {
  bandState: LiveHeartRateState;
  intensity: HeartRateIntensity;
  style?: StyleProp<ViewStyle>;
}

const HEARTS = {
  unknown: LiveHrHeartSpace200,
  low: LiveHrHeartTropical250,
  medium: LiveHrHeartTropical300,
  high: LiveHrHeartTropical400,
};

/**
 * Each beat has two halves and a pause, in milliseconds. The pause is at least as long as both
 * halves together.
 */
const BEATS = {
  high: { halfBeat: 200, peak: 1.28, pause: 700 },
  medium: { halfBeat: 250, peak: 1.25, pause: 900 },
  low: { halfBeat: 300, peak: 1.2, pause: 1000 },
};

/**
 * The resting size for an error, and for a connected band whose intensity is unknown.
 */
const SHRUNK = 0.75;
const speedingUp = Easing.in(Easing.quad);
const slowingDown = Easing.out(Easing.quad);

/**
 * Only a connected band gets full opacity, even when its intensity is unknown. Loading borrows the
 * heart for low intensity and an error the one for unknown, both dimmed.
 */
function chooseHeart(bandState: LiveHeartRateState, intensity: HeartRateIntensity) {
  if (bandState === 'Connected') return { Heart: HEARTS[intensity], opacity: 1 };
  return { Heart: bandState === 'Error' ? HEARTS.unknown : HEARTS.low, opacity: disabledOpacity };
}

/**
 * The pause runs alongside the two halves, not after them, so it sets the length of the whole
 * beat. For high intensity, the halves take 400 ms of the 700, and the heart rests at its peak for
 * the other 300. That is about 86 beats a minute, whatever the measured pulse.
 */
function createBeat(scale: Animated.Value, { halfBeat, peak, pause }: typeof BEATS.high) {
  const beat = Animated.parallel([
    Animated.sequence([
      easeTo(scale, 1, halfBeat, speedingUp),
      easeTo(scale, peak, halfBeat, slowingDown),
    ]),
    Animated.delay(pause),
  ]);
  // The animation isn't reset, so that each beat starts where the last one has ended.
  return Animated.loop(beat, { iterations: -1, resetBeforeIteration: false });
}

/** A heart that beats faster as the intensity rises. */
export function LiveHeartRateVisual({ bandState, intensity, style }: LiveHeartRateVisualProps) {
  const { Heart, opacity } = chooseHeart(bandState, intensity);
  const scale = useAnimatedValue(1);
  const isShown = useIsPageFocused();
  const isActive = useAppState() === 'active';
  const isStill = useReducedMotion();
  // When either condition fails, the effect's cleanup stops the motion and no new one starts until
  // both hold again.
  const mayMove = isShown && isActive;

  useEffect(() => {
    if (!mayMove) return undefined;

    // BEATS has no entry for 'unknown', so this check must come before the lookup below.
    const isBeating = bandState === 'Connected' && intensity !== 'unknown';
    // With reduced motion, a heart that would beat eases to its normal size and stays there, as it
    // does while loading.
    const motion =
      isBeating && !isStill
        ? createBeat(scale, BEATS[intensity])
        : easeTo(
            scale,
            isBeating || bandState === 'Loading' ? 1 : SHRUNK,
            rivuzeDurations.sheet,
            slowingDown,
          );
    motion.start();
    // Without this, the endless beat of the last intensity would go on and compete with the new
    // motion for the same scale.
    return () => motion.stop();
  }, [scale, mayMove, isStill, bandState, intensity]);

  return (
    <Animated.View style={[{ aspectRatio: 1, transform: [{ scale }] }, style]}>
      <Heart width="100%" height="100%" opacity={opacity} />
    </Animated.View>
  );
}

/*
 * A round button that reports a press and pops once the zoom has changed. The press only sets a
 * flag and calls the parent, which owns the zoom type. When a new type arrives, an effect reads
 * and clears the flag, so a zoom that changes without a press here doesn't move the button.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet } from 'react-native';

import { useReducedMotion } from '#ui/base';
import { easeTo } from '#ui/layout';
import { disabledOpacity, minTouchSize, rivuzeColorsV2 } from '#ui/tokens';

import { VbmZoomIn, VbmZoomOut } from '../../../pictures';
import { vbmL10n } from '../../../strings';

export type ZoomType = 'zoomed_in' | 'zoomed_out';

const ZOOM_IN_A11Y_LABEL = vbmL10n.getString('vbm_phrases_zoom_in');
const ZOOM_OUT_A11Y_LABEL = vbmL10n.getString('vbm_phrases_zoom_out');

const SIZE = 36;
const ICON_SIZE = 22;
/**
 * The button grows to 1.15 times its size in 200 ms and shrinks back in another 200 ms.
 */
const POP = { scale: 1.15, durationMs: 200 };

interface ZoomToggleButtonProps {
  zoomType: ZoomType;
  onPress: () => void;
  disabled?: boolean;
}

/** The button that zooms in or out. It's animated after the zoom has happened. */
export function ZoomToggleButton({ zoomType, onPress, disabled = false }: ZoomToggleButtonProps) {
  const [scale] = useState(() => new Animated.Value(1));
  const isPressed = useRef(false);
  const isStill = useReducedMotion();
  const isZoomedIn = zoomType === 'zoomed_in';

  // An effect event reads the latest motion setting without being a dependency, so a change of
  // that setting alone doesn't run the effect again.
  const popIfPressed = useEffectEvent(() => {
    const shouldPop = isPressed.current && !isStill;
    // Cleared even if motion is reduced, so one press can't count for a later zoom.
    isPressed.current = false;
    if (!shouldPop) return undefined;
    const pop = Animated.sequence([
      easeTo(scale, POP.scale, POP.durationMs),
      easeTo(scale, 1, POP.durationMs, Easing.out(Easing.quad)),
    ]);
    pop.start();
    // If the zoom changes again during a pop, the scale returns to 1. Otherwise the button could
    // stay enlarged.
    return () => {
      pop.stop();
      scale.setValue(1);
    };
  });

  // This also runs on mount, where the flag is still false and nothing moves.
  useEffect(() => popIfPressed(), [zoomType]);

  function press() {
    // Set before the callback, so the effect finds it however soon the new zoom type is rendered.
    isPressed.current = true;
    onPress();
  }

  // The icon and the label show what a press will do, not the current state: when zoomed in, they
  // offer zooming out. The touch area extends beyond the 36 points of the button, with the
  // difference from the minimum size split evenly between opposite sides.
  const ZoomIcon = isZoomedIn ? VbmZoomOut : VbmZoomIn;
  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <Pressable
        role="button"
        aria-label={isZoomedIn ? ZOOM_OUT_A11Y_LABEL : ZOOM_IN_A11Y_LABEL}
        disabled={disabled}
        onPress={press}
        hitSlop={(minTouchSize - SIZE) / 2}
        style={[styles.button, isZoomedIn && styles.zoomedIn, disabled && styles.disabled]}
      >
        <ZoomIcon
          height={ICON_SIZE}
          color={isZoomedIn ? rivuzeColorsV2.coreWhite : rivuzeColorsV2.brand700}
        />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: 24,
    backgroundColor: rivuzeColorsV2.core300,
  },
  zoomedIn: { backgroundColor: rivuzeColorsV2.brand600 },
  disabled: { opacity: disabledOpacity },
});

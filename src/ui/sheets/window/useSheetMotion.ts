import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';

import { useReducedMotion } from '#ui/base';
import { easeTo } from '#ui/layout';
import { rivuzeDurations } from '#ui/tokens';

/** Durations in milliseconds, and a distance in points. */
export const sheetTiming = {
  animationDuration: rivuzeDurations.sheet,
  animationDistance: 500,
  closeButtonFadeOutDuration: 150,
  childContentFadeOutDuration: 150,
} as const;

function createMotion() {
  const presence = new Animated.Value(0);
  const translateY = presence.interpolate({
    inputRange: [0, 1],
    outputRange: [sheetTiming.animationDistance, 0],
  });

  return {
    presence,
    fade: { opacity: presence },
    // This movement also fades, because a card that is higher than the distance would otherwise
    // appear and disappear abruptly.
    slide: {
      opacity: presence.interpolate({ inputRange: [0, 0.25, 1], outputRange: [0, 1, 1] }),
      transform: [{ translateY }],
    },
    closeButton: { opacity: new Animated.Value(1) },
    content: { opacity: new Animated.Value(1) },
  };
}

export type SheetMotion = ReturnType<typeof useSheetMotion>;

/** The styles that move a sheet in and out. If it's reopened while closing, it turns around. */
export function useSheetMotion(isOpen: boolean, onArrived: (isOpen: boolean) => void) {
  const [{ presence, fade, slide, closeButton, content }] = useState(createMotion);
  const isMotionReduced = useReducedMotion();
  const reportArrival = useEffectEvent(onArrived);

  useEffect(() => {
    const end = isOpen ? 1 : 0;
    const animation = Animated.parallel([
      easeTo(presence, end, sheetTiming.animationDuration),
      easeTo(closeButton.opacity, end, sheetTiming.closeButtonFadeOutDuration),
      easeTo(content.opacity, end, sheetTiming.childContentFadeOutDuration),
    ]);
    animation.start();
    // This uses a timer, because an animation may be cut short by the phone, which would leave the
    // page covered.
    const arrival = setTimeout(() => reportArrival(isOpen), sheetTiming.animationDuration);

    return () => {
      clearTimeout(arrival);
      animation.stop();
    };
  }, [isOpen, presence, closeButton, content]);

  return { backdrop: fade, card: isMotionReduced ? fade : slide, closeButton, content };
}

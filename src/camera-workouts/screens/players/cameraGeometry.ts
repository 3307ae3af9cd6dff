import type { Animated } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { rivuzeSpacing } from '#ui/tokens';

/** The height at the top of the screen that a small camera picture may use. */
const HEADER_HEIGHT = 250;
/** This keeps the picture away from the display's notch. */
const NOTCH_ABOVE_CAMERA = rivuzeSpacing.medium;

export const CAM_WIDTH_OF_HEIGHT_RATIO = 4 / 3;

const minimizedHeight = HEADER_HEIGHT - NOTCH_ABOVE_CAMERA - rivuzeSpacing.large;
const minimizedWidth = minimizedHeight * CAM_WIDTH_OF_HEIGHT_RATIO;

const interpolatedAnimatedValue = (size: Animated.Value, from: number, to: number) =>
  size.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

/**
 * The style of a full-screen layer with the camera's picture in its center. At 0, the picture is
 * small and at the top right. At 1, it's as high as the screen. Its proportions never change.
 */
export function useCameraViewAnimationStyle(size: Animated.Value) {
  const { width, height } = useSafeWindowDimensions();
  const toRight = (width - minimizedWidth) / 2 - rivuzeSpacing.base;
  const toTop = (height - minimizedHeight) / 2 - NOTCH_ABOVE_CAMERA;
  return {
    transform: [
      { translateX: interpolatedAnimatedValue(size, toRight, 0) },
      { translateY: interpolatedAnimatedValue(size, -toTop, 0) },
      { scale: interpolatedAnimatedValue(size, minimizedHeight / height, 1) },
    ],
  };
}

import type { Animated } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { rivuzeSpacing } from '#ui/tokens';

/** The top of the screen that a small picture of the camera may take. */
const HEADER_HEIGHT = 250;
/** Keeps it clear of the display's cut-out. */
const NOTCH_ABOVE_CAMERA = rivuzeSpacing.medium;

export const CAM_WIDTH_OF_HEIGHT_RATIO = 4 / 3;

const minimizedHeight = HEADER_HEIGHT - NOTCH_ABOVE_CAMERA - rivuzeSpacing.large;
const minimizedWidth = minimizedHeight * CAM_WIDTH_OF_HEIGHT_RATIO;

const interpolatedAnimatedValue = (size: Animated.Value, from: number, to: number) =>
  size.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

/**
 * Of a layer that fills the screen, with the camera's picture in its middle: from 0, where the picture
 * stands small at the top right, to 1, where it's as high as the screen. It keeps its proportions.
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

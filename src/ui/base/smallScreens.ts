import { getWindowDimensions, useSafeWindowDimensions } from './windowDimensions';

/** The largest width of a small screen. A window of exactly this width isn't a small window yet. */
export const SCREEN_SIZE_CUT_OFF = 340;

export function isSmallScreen(): boolean {
  return getWindowDimensions().width <= SCREEN_SIZE_CUT_OFF;
}

/**
 * Whether the screen is small. This is read on each draw, but a change of the window causes none.
 */
export function useSmallScreen(): boolean {
  return isSmallScreen();
}

export function isSmallWindowWidth(): boolean {
  return getWindowDimensions().width < SCREEN_SIZE_CUT_OFF;
}

export function useIsSmallWindowWidth(): boolean {
  return useSafeWindowDimensions().width < SCREEN_SIZE_CUT_OFF;
}

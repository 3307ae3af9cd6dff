import { getWindowDimensions, useSafeWindowDimensions } from './windowDimensions';

/** A window of exactly this width is a small screen, but not yet a small window. */
export const SCREEN_SIZE_CUT_OFF = 340;

export function isSmallScreen(): boolean {
  return getWindowDimensions().width <= SCREEN_SIZE_CUT_OFF;
}

/** Answers anew at each draw, but causes none when the window changes. */
export function useSmallScreen(): boolean {
  return isSmallScreen();
}

export function isSmallWindowWidth(): boolean {
  return getWindowDimensions().width < SCREEN_SIZE_CUT_OFF;
}

export function useIsSmallWindowWidth(): boolean {
  return useSafeWindowDimensions().width < SCREEN_SIZE_CUT_OFF;
}

/**
 * Distances in points: 8 within a group, 16 between groups, 24 above a new title and from the edge.
 */
export const rivuzeSpacing = {
  micro: 2,
  tiny: 4,
  small: 8,
  base: 16,
  medium: 24,
  large: 32,
  xl: 40,
  xxl: 48,
  huge: 60,
  outsideGutter: 24,
  insideGutter: 16,
} as const;

export const mainTabBarHeight = 68;

/** The corner radius of small elements on a page: tiles, reminders, device cards. */
export const cornerRadius = 8;

/** The minimum touch size in both directions. It applies even if an element looks smaller. */
export const minTouchSize = 48;

export const disabledOpacity = 0.44;

/** Durations in milliseconds. All animations use an ease-out. */
export const rivuzeDurations = { press: 150, fade: 250, sheet: 300, layout: 350 } as const;

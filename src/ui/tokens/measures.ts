/** In points. 8 within a group, 16 between groups, 24 above a new title and from the edge. */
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

/** Of the small things that lie on a page: tiles, reminders, device cards. */
export const cornerRadius = 8;

/** Whatever can be pressed is this wide and high to the finger, even if it looks smaller. */
export const minTouchSize = 48;

export const disabledOpacity = 0.44;

/** In milliseconds, all with an ease-out. */
export const rivuzeDurations = { press: 150, fade: 250, sheet: 300, layout: 350 } as const;

/**
 * The props of a card that can be pressed as a whole and may contain other controls. As a single
 * button, it would hide those from the screen reader. So one of its parts is `asButton`, and a
 * press on that reaches the card.
 */
export const asSurface = { accessible: false, focusable: false, tabIndex: -1 } as const;

export const asButton = { accessible: true, accessibilityRole: 'button' } as const;

/** The opacity of pressed pictures, on which a gray background wouldn't be visible. */
export const PRESSED_OPACITY = 0.8;

/**
 * For a card that can be pressed as a whole and may hold other controls. As one button it would
 * hide those from the screen reader, so a part of it is `asButton`, and that press reaches it.
 */
export const asSurface = { accessible: false, focusable: false, tabIndex: -1 } as const;

export const asButton = { accessible: true, accessibilityRole: 'button' } as const;

/** For what holds pictures, behind which a grey wouldn't show. */
export const PRESSED_OPACITY = 0.8;

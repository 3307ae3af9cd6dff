/** What lies under one end of a row. */
export interface RowEnd {
  /** How far the row opens for its buttons. */
  buttonsWidth: number;
  /** The whole width is one action, done by swiping far enough. */
  isAction: boolean;
}

export interface RowEnds {
  left: RowEnd;
  right: RowEnd;
}

const ACTION_DISTANCE = 125;

/** Offsets to the right uncover the left end. */
export const sideOf = (offset: number) => (offset > 0 ? 'left' : 'right');

/** How far a row follows the finger: no further than there's something to uncover. */
export function follow(offset: number, ends: RowEnds): number {
  const { isAction, buttonsWidth } = ends[sideOf(offset)];
  return isAction ? offset : Math.max(-buttonsWidth, Math.min(buttonsWidth, offset));
}

/** Where a row comes to rest when it's let go, or the side whose action that completes. */
export function letGo(
  offset: number,
  ends: RowEnds,
): { restsAt: number } | { completes: 'left' | 'right' } {
  const side = sideOf(offset);
  const { isAction, buttonsWidth } = ends[side];
  const distance = Math.abs(offset);
  if (isAction) return distance < ACTION_DISTANCE ? { restsAt: 0 } : { completes: side };
  return { restsAt: distance > buttonsWidth / 2 ? Math.sign(offset) * buttonsWidth : 0 };
}

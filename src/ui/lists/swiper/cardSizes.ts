import { rivuzeSpacing } from '#ui/tokens';

const { outsideGutter, insideGutter } = rivuzeSpacing;

/** The sizes of cards. All except "small" and "medium" have the width of `calcCardSize`. */
export type CardSize =
  | 'small'
  | 'medium'
  | 'large'
  | 'reminder'
  | 'domain-hub'
  | 'notable-moment-card';

/** The width of a card that fills the window. */
export function calcCardSize(windowWidth: number): number {
  return Math.max(0, windowWidth - 2 * outsideGutter);
}

function sharing(windowWidth: number, cardsInView: number) {
  const room = windowWidth - outsideGutter - Math.floor(cardsInView) * insideGutter;
  return { width: Math.max(0, Math.round(room / cardsInView)), gap: insideGutter };
}

export function measureCards(size: CardSize, windowWidth: number): { width: number; gap: number } {
  if (size === 'small') return sharing(windowWidth, 2.5);
  if (size === 'medium') return sharing(windowWidth, 1.25);
  // The gap is narrow, so that enough of the next card is visible.
  return { width: calcCardSize(windowWidth), gap: rivuzeSpacing.small };
}

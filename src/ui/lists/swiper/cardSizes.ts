import { rivuzeSpacing } from '#ui/tokens';

const { outsideGutter, insideGutter } = rivuzeSpacing;

/** All but "small" and "medium" are as wide as `calcCardSize` says. */
export type CardSize =
  | 'small'
  | 'medium'
  | 'large'
  | 'reminder'
  | 'domain-hub'
  | 'notable-moment-card';

/** The width of a card that has the window to itself. */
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
  // A narrow gap lets enough of the next card show in the gutter.
  return { width: calcCardSize(windowWidth), gap: rivuzeSpacing.small };
}

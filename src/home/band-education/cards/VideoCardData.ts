/** Visits are stored by these. */
export const VIDEO_CARD_INDEXES = ['1', '2', '3', '4'] as const;

export interface VideoCardData {
  cardIndex: (typeof VIDEO_CARD_INDEXES)[number];
  /** As they were when the card was loaded. */
  visitedCards: readonly string[];
}

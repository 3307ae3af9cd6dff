/** Visits are stored by these indexes. */
export const VIDEO_CARD_INDEXES = ['1', '2', '3', '4'] as const;
export type VideoCardIndex = (typeof VIDEO_CARD_INDEXES)[number];

export interface VideoCardData {
  cardIndex: VideoCardIndex;
}

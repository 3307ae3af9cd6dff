/** One bar of the phrases charts: a stretch of speech, or a whole conversation. */
export interface Phrase {
  id: string;
  /** The id of the phrase's conversation. */
  audioId: string;
  /** How long after the conversation's start the phrase begins. */
  audioOffsetMillis: number;
  startTimeMillis: number;
  durationMillis: number;
  positivity: number;
  energy: number;
  color: string;
  descriptors: readonly string[];
  peBin: number;
}

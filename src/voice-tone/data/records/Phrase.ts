/** One bar of the phrases charts: a stretch of speech, or a whole conversation. */
export interface Phrase {
  id: string;
  /** The conversation that it belongs to. */
  audioId: string;
  /** How long after that conversation's start it begins. */
  audioOffsetMillis: number;
  startTimeMillis: number;
  durationMillis: number;
  positivity: number;
  energy: number;
  color: string;
  descriptors: readonly string[];
  peBin: number;
}

/** A clip whose files have no address yet. */
export interface RUnresolvedVideoAsset {
  videoMediaId: string;
  videoM3UMediaId: string | null;
  firstFrameMediaId: string;
  lastFrameMediaId?: string;
  shouldBeCached: boolean;
  /** The lowest comes first. */
  cachePriority: number;
}

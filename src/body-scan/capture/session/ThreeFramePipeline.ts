import type { ExtractedFrame } from '../../common';
import type { FramesByOrientation, FrameUploadData, ReservedLocation } from './types';

/** Sends the frame, unless it shouldn't be, and moves its file into the cache. */
export type FrameUploader = (
  frame: ExtractedFrame,
  location: ReservedLocation,
  isUploaded: boolean,
) => Promise<void>;

export interface ThreeFramePipeline {
  /** Throws "Unknown frame orientation" for a picture of none of the four sides. */
  collectFrame(frame: { orientation: string } & Omit<ExtractedFrame, 'orientation'>): void;
  extractedAllFrames(): boolean;
  /** Front, first side and back: enough for a result. */
  waitForRequiredFramesUpload(): Promise<FramesByOrientation>;
  /** Never settles while a side is missing, as it is after a turn that has ended early. */
  waitForAllFramesUpload(): Promise<FramesByOrientation>;
  /**
   * For the end of the turn, when no more frames come: those whose files lie in the cache. The scan's
   * record has to list them all. Rejects without the required ones.
   */
  waitForCachedFrames(): Promise<FramesByOrientation>;
}

/** Not built yet. */
export function ThreeFramePipelineConstructor(
  _frameUploadData: FrameUploadData,
  _upload: FrameUploader,
): ThreeFramePipeline {
  throw new Error('Not built yet');
}

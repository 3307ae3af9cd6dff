import type { TwirlExposureAdjustment, TwirlVideo } from '#native';

import type { EasLocation } from '../../cloud';
import type { ExtractedFrame, FrameOrientation } from '../../common';

/** Where a file of the capture goes: into the session's storage, and under its id into the cache. */
export interface ReservedLocation {
  assetId: string;
  easLocation: EasLocation;
}

export type FrameUploadData = Readonly<Record<FrameOrientation, Promise<ReservedLocation>>>;

export type FramesByOrientation = ReadonlyMap<FrameOrientation, ExtractedFrame>;

/** A film that was written, with the exposure that the camera reported. */
export type RecordedVideo = TwirlVideo & {
  uri: string;
  sessionMetadata: {
    exposureAdjustmentSuccess?: boolean;
    exposureAdjustmentPoint?: TwirlExposureAdjustment['adjustmentPoint'];
    exposureAdjustmentTimes?: number[];
  };
};

import type { DateTime } from 'luxon';

import type {
  BodyScanResult,
  EphemeralAssetStorage,
  SessionAsset,
  SessionAssets,
  SessionExperiments,
  SessionStatus,
} from '../../cloud';
import type { ExtractedFrame, ScanUserMetadata } from '../../common';
import type { NewBodyScan } from '../../history';
import type {
  FramesByOrientation,
  FrameUploadData,
  RecordedVideo,
  ReservedLocation,
} from './types';

/** Not built yet: one capture's session in the cloud, which begins with the client. */
export class VbcClient {
  constructor(
    readonly sessionId: string,
    readonly userProfile: ScanUserMetadata,
    _hasTorsoExposure: Promise<boolean>,
  ) {}

  async getEphemeralAssetStorageLocation(): Promise<EphemeralAssetStorage> {
    throw new Error('Not built yet');
  }

  /** The same name again gives the same location. */
  async reserveEASLocation(_fileName: string): Promise<ReservedLocation> {
    throw new Error('Not built yet');
  }

  /** Moves the frame's file into the cache, too. */
  async uploadEASAsset(
    _frame: ExtractedFrame,
    _location: ReservedLocation,
    _isUploaded: boolean,
  ): Promise<void> {
    throw new Error('Not built yet');
  }

  async createVideoAsset(_fileName: string, _video: RecordedVideo): Promise<SessionAsset> {
    throw new Error('Not built yet');
  }

  /** For `patchVBC`. */
  async createCaptureMetadataAssets(_metadata: {
    preTwirlAlgorithmMetadata: object;
    twirlAlgorithmMetadata?: object;
  }): Promise<{ preTwirlCaptureMetadata: SessionAsset; twirlCaptureMetadata?: SessionAsset }> {
    throw new Error('Not built yet');
  }

  async patchVBC(_assets: SessionAssets, _status?: SessionStatus): Promise<void> {
    throw new Error('Not built yet');
  }

  /** After 60 s it fails with the text "Timed out". */
  async requestVBCWithBodyModelTexture(
    _frameUploadData: FrameUploadData,
    _frames: FramesByOrientation,
    _detectionType: 'H2K' | 'Full',
  ): Promise<BodyScanResult> {
    throw new Error('Not built yet');
  }

  /**
   * Also brings the body model to the phone, and makes the capture's pending files those of a stored
   * scan. The photos are those of `buildImageAssetsShape`, for every frame that has come.
   */
  async storeVBCWithBodyModelTexture(
    _photos: SessionAssets,
    _takenAt: DateTime,
    _result: BodyScanResult,
  ): Promise<NewBodyScan> {
    throw new Error('Not built yet');
  }

  /** For who has opted in. The files are those of the stored scan. */
  async storeVBCAssetsInCloud(
    _files: NewBodyScan['assets'],
    _privacyContextToken: string,
  ): Promise<void> {
    throw new Error('Not built yet');
  }

  /** For a capture that ends without a result: no frame is sent any more, and none stays on the phone. */
  async discardFrames(): Promise<void> {
    throw new Error('Not built yet');
  }

  async uploadCaptureLogs(_log: string, _algorithmMetadata: string): Promise<void> {
    throw new Error('Not built yet');
  }
}

/** Not built yet. */
export async function buildExperimentsShape(
  _hasTorsoExposure: Promise<boolean>,
): Promise<SessionExperiments> {
  throw new Error('Not built yet');
}

/** Not built yet. By "front", "back", "left" and "right". */
export async function buildImageAssetsShape(
  _frameUploadData: FrameUploadData,
  _frames: FramesByOrientation,
): Promise<SessionAssets> {
  throw new Error('Not built yet');
}

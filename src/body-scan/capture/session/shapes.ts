import type { DateTime } from 'luxon';

import {
  buildAssetMetadataShapeFromCameraMetadata,
  toUserMetadata,
  type BodyScanResult,
  type SessionAsset,
  type SessionAssets,
  type SessionExperiments,
} from '../../cloud';
import {
  createVbcDataSource,
  DataPlatformAssetDescriptors,
  getWhitelistedVbcFeatures,
  ImageOrientationMapping,
  type ScanUserMetadata,
} from '../../common';
import type { NewBodyScan } from '../../history';
import type { FramesByOrientation, FrameUploadData, RecordedVideo } from './types';

/** Lists the experiments of this capture. */
export async function buildExperimentsShape(
  hasTorsoExposure: Promise<boolean>,
): Promise<SessionExperiments> {
  const features = await getWhitelistedVbcFeatures();
  return {
    whitelistedFeatures: Object.keys(features),
    sourceFeatures: (await hasTorsoExposure) ? ['TorsoExposure'] : [],
  };
}

/** Gives the photos as "front", "back", "left" and "right". */
export async function buildImageAssetsShape(
  frameUploadData: FrameUploadData,
  frames: FramesByOrientation,
): Promise<SessionAssets> {
  const photos: Record<string, SessionAsset> = {};
  for (const { orientation, timestamp, metadata } of frames.values()) {
    const { easLocation } = await frameUploadData[orientation];
    photos[ImageOrientationMapping[orientation]] = {
      coldraObject: easLocation,
      timestamp,
      assetMetadata: metadata && buildAssetMetadataShapeFromCameraMetadata(metadata),
    };
  }
  return photos;
}

export function describeVideo({
  timestamp,
  cameraMetadata,
  sessionMetadata,
}: RecordedVideo): Omit<SessionAsset, 'coldraObject'> {
  const { schemaVersion, processingMetadata } = sessionMetadata;
  const { exposureAdjustmentSuccess, exposureAdjustmentPoint, exposureAdjustmentTimes } =
    sessionMetadata;
  const { frameCount, processedFrames } = processingMetadata;
  return {
    timestamp,
    assetMetadata: cameraMetadata && buildAssetMetadataShapeFromCameraMetadata(cameraMetadata),
    sessionMetadata: {
      schemaVersion,
      frameCount,
      processedFrames,
      exposureAdjustmentSuccess,
      exposureAdjustmentPoint,
      exposureAdjustmentTimes,
    },
  };
}

type ScanFile = NewBodyScan['assets'][number];

/**
 * Gives the photos with the ids under which the phone keeps them. These are their file names in the
 * storage.
 */
export function mapImagesToTelvoAssets(photos: SessionAssets): ScanFile[] {
  return Object.values(DataPlatformAssetDescriptors).flatMap((descriptor) => {
    const assetId = photos[descriptor]?.coldraObject.key.split('/').at(-1);
    return assetId ? [{ assetId, descriptor }] : [];
  });
}

interface ScanParts {
  sessionId: string;
  result: BodyScanResult;
  files: ScanFile[];
  person: ScanUserMetadata;
  takenAt: DateTime;
  hasFitnessPlan: boolean;
}

/** Gives the scan in the form in which the history keeps it. */
export function mapOrchestratorShapeToDataPlatformWithBodyModelTexture({
  sessionId,
  result: { bodyFat, circumferenceData, bodyModelBetas },
  files,
  person,
  takenAt,
  hasFitnessPlan,
}: ScanParts): NewBodyScan {
  const time = takenAt.toISO();
  if (!time) throw new Error("The scan's time is none.");
  return {
    ...bodyFat,
    vbcSessionId: sessionId,
    dataSource: createVbcDataSource(hasFitnessPlan),
    startTime: time,
    endTime: time,
    userMetadata: toUserMetadata(person),
    circumferenceData,
    bodyModelBetas,
    assets: files,
  };
}

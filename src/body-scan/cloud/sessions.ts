import type { TwirlCameraMetadata } from '#native';

import type { ScanUserMetadata } from '../common';
import type {
  BodyScanResult,
  EphemeralAssetStorage,
  SessionAssets,
  SessionExperiments,
  SessionStatus,
} from './types';

/** Not built yet. Begins a session, and answers where its files go. */
export async function create(
  _sessionId: string,
  _person: ScanUserMetadata,
  _experiments: Promise<SessionExperiments>,
): Promise<EphemeralAssetStorage> {
  throw new Error('Not built yet');
}

/** Not built yet. */
export async function amend(
  _sessionId: string,
  _assets: SessionAssets,
  _status?: SessionStatus,
): Promise<void> {
  throw new Error('Not built yet');
}

/** Not built yet. With its files. Deleting a session that is gone succeeds. */
export async function deleteVbcSession(_sessionId: string): Promise<void> {
  throw new Error('Not built yet');
}

/** Not built yet. */
export async function processWithBodyModelTexture(
  _sessionId: string,
  _photos: SessionAssets,
  _person: ScanUserMetadata,
  _detectionType: 'H2K' | 'Full',
): Promise<BodyScanResult> {
  throw new Error('Not built yet');
}

/** Not built yet: it says nothing. */
export function buildAssetMetadataShapeFromCameraMetadata(_metadata: TwirlCameraMetadata): object {
  return {};
}

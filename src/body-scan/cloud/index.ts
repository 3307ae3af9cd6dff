export {
  deleteSessionAssets,
  downloadSessionAssets,
  newPrivacyContextToken,
  saveSessionAssets,
  type SessionFile,
} from './backup';
export {
  amend,
  buildAssetMetadataShapeFromCameraMetadata,
  create,
  deleteVbcSession,
  processWithBodyModelTexture,
  toUserMetadata,
} from './sessions';
export {
  downloadEphemeralColdraObject,
  putEphemeralColdraObject,
  putEphemeralColdraObjectContent,
} from './storage';
export {
  BodyScanResult,
  type EasLocation,
  type EphemeralAssetStorage,
  type ModelFile,
  type SessionAsset,
  type SessionAssets,
  type SessionExperiments,
  type SessionStatus,
} from './types';

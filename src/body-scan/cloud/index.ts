export {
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
export type {
  BodyScanResult,
  EasLocation,
  EphemeralAssetStorage,
  SessionAsset,
  SessionAssets,
  SessionExperiments,
  SessionStatus,
} from './types';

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
} from './sessions';
export {
  downloadEphemeralColdraObject,
  putEphemeralColdraObject,
  putEphemeralColdraObjectContent,
} from './storage';
export type {
  BodyModelBetas,
  BodyScanResult,
  EasLocation,
  EphemeralAssetStorage,
  Quantity,
  SessionAsset,
  SessionAssets,
  SessionExperiments,
  SessionStatus,
} from './types';

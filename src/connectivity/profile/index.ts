export { setRosselProfileFeatures } from './band/setRosselProfileFeatures';
export { getRivuzeDataSource } from './getRivuzeDataSource';
export { setTELVOProfileFeatures } from './service/setTELVOProfileFeatures';
export { transformToUserProfile, type UserProfile } from './UserProfile';

// Functions for the manifest.
export { ProfileSyncState } from './band/ProfileSyncState';
export { manifestUiUpdateListener } from './manifestUiUpdateListener';

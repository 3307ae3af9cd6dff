export { UserProfileDataProvider } from './data/UserProfileDataProvider';
/** Loaded late: this room is part of every start, and the service's client is large. */
export const loadFetchUserProfile = async () =>
  (await import('./data/fetchUserProfile')).fetchUserProfile;
export { birthDateOf } from './rules/birthDate';
export { isAboveAgeThreshold } from './rules/isAboveAgeThreshold';
export { validateName } from './rules/validateName';

// For the settings' page table.
export { profilePages } from './profilePages';

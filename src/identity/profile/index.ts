export { UserProfileDataProvider } from './data/UserProfileDataProvider';
/**
 * This is loaded late, as this folder is part of every start, and the service's client is large.
 */
export const loadFetchUserProfile = async () =>
  (await import('./data/fetchUserProfile')).fetchUserProfile;
export { birthDateOf } from './rules/birthDate';
export { isAboveAgeThreshold } from './rules/isAboveAgeThreshold';
export { validateName } from './rules/validateName';

// Pages for the settings.
export { profilePages } from './profilePages';

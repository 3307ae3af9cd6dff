export type { ProfileChange, ProfileItem, UserProfile, UserProfileData } from '#platform/persons';

export { UserProfileDataProvider } from './data/UserProfileDataProvider';
export { birthDateOf } from './rules/birthDate';
export { isAboveAgeThreshold } from './rules/isAboveAgeThreshold';
export { validateName } from './rules/validateName';

// For the settings' page table.
export { profilePages } from './profilePages';

export type { ProfileChange, ProfileItem, UserProfile, UserProfileData } from '#platform/persons';

export { saveToProfile } from './data/saveToProfile';
export { UserProfileDataProvider } from './data/UserProfileDataProvider';
export { birthDateOf } from './rules/birthDate';
export { isAboveAgeThreshold } from './rules/isAboveAgeThreshold';
export { type NameValidationResult, validateName } from './rules/validateName';

// For the settings' page table.
export { profilePages } from './profilePages';

export type { ProfileChange, ProfileItem, UserProfile, UserProfileData } from '#platform/persons';

export { isAboveAgeThreshold } from './rules/isAboveAgeThreshold';
export { type NameValidationResult, validateName } from './rules/validateName';

export { braskUserInfoFetcher } from './braskUserInfoFetcher';
export { getUserGender, getUserGenderUsingPlatformDefaultGender } from './gender';

export { braskUserInfoFetcher } from './braskUserInfoFetcher';
export {
  getRivuzeProfileGender,
  getUserGender,
  getUserGenderUsingPlatformDefaultGender,
} from './gender';

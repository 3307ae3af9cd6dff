// The account's persons, and the current one:
export {
  askAsCurrentPerson,
  forgetUnprovenPerson,
  proveAsCurrentPerson,
  undoUnprovenPerson,
} from './current-person/proveAsCurrentPerson';
export { UserIdUpdateException } from './current-person/setCurrentPersonId';
export { usePerson } from './current-person/usePerson';
export { Persons } from './Persons';
export {
  ClientNetworkError,
  DuplicateNameException,
  InvalidInputException,
  MaxUserException,
  UnhandledBadRequest,
  UnhandledError,
  UnhandledServiceError,
} from './registry/errors';
export type { Person } from './registry/Person';

// Verification of a person:
export type {
  ChallengeResponse,
  IdenzaUser,
  PcaVerificationType,
  PersonClaims,
  PrivacyClaimType,
  SignInResult,
} from '#native';
export {
  DuplicateClaimException,
  InvalidClaimException,
  InvalidClaimForNotificationException,
  isUserCancelledError,
  NetworkError,
  SessionExpiredException,
  UnhandledAuthError,
  UpdateIdenzaVerificationTypeException,
  UserCancelledException,
  UserLockoutException,
  UsernameExistsException,
  UserNotFoundException,
  UserNotSignedInException,
  UserSignUpExpiredException,
} from './person-authentication/errors';
export { PcaPersonAuthentication } from './person-authentication/PcaPersonAuthentication';
export { PersonAuthentication } from './person-authentication/PersonAuthentication';
export { hasSentCode, isProof } from './person-authentication/proof';
export { signInPastExpiredSignUp } from './person-authentication/signInPastExpiredSignUp';

// The current person's profile:
export type {
  ProfileChange,
  ProfileItem,
  UserProfile,
  UserProfileData,
} from './profile/UserProfileData';
export {
  emptyUserProfileData,
  userProfileContextValueBehaviorSubject,
  UserProfileDataContext,
  useUserProfileData,
} from './profile/UserProfileDataContext';

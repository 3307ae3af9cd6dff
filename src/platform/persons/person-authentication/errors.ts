import type { PersonAuthenticationErrorCode } from '#native';
import {
  createCustomError,
  getErrorCode,
  TimeoutError,
  toError,
  type CustomErrorClass,
} from '#platform/utilities';

const PcaPersonAuthenticationErrorCodes = {
  USER_CANCELLED_EXCEPTION: 'UserCancelledException',
  UPDATE_IDENZA_VERIFICATION_TYPE_EXCEPTION: 'UpdateIdenzaVerificationTypeException',
} as const;

export const NetworkError = createCustomError('NetworkError');
export const UnhandledAuthError = createCustomError('UnhandledAuthError');

/** The person has never signed up. */
export const UserNotFoundException = createCustomError('UserNotFoundException');
/** Too many wrong codes. */
export const UserLockoutException = createCustomError('UserLockoutException');
/** The person has no session on this phone, or it has ended. */
export const UserNotSignedInException = createCustomError('UserNotSignedInException');
/** The person has signed up already, with a claim. */
export const UsernameExistsException = createCustomError('UsernameExistsException');
/** The code is too old, or a newer one was sent. */
export const SessionExpiredException = createCustomError('SessionExpiredException');
/** The person signed up, and did not enter a code in time. */
export const UserSignUpExpiredException = createCustomError('UserSignUpExpiredException');

/** The claim is another person's. */
export const DuplicateClaimException = createCustomError('DuplicateClaimException');
/** The service refuses the claim's form. */
export const InvalidClaimException = createCustomError('InvalidClaimException');
/** The service took the claim, and then could send no code to it. */
export const InvalidClaimForNotificationException = createCustomError(
  'InvalidClaimForNotificationException',
);

/** The person closed the PIN dialog. */
export const UserCancelledException = createCustomError(
  PcaPersonAuthenticationErrorCodes.USER_CANCELLED_EXCEPTION,
);
/** The PIN is set up, but the identity pool has not taken note of it. */
export const UpdateIdenzaVerificationTypeException = createCustomError(
  PcaPersonAuthenticationErrorCodes.UPDATE_IDENZA_VERIFICATION_TYPE_EXCEPTION,
);

/** Some phones name a failure by its class, others by a code. */
const ERROR_CLASSES = new Map<string, CustomErrorClass>(
  Object.entries({
    NetworkError,
    TimeoutError,
    UserNotFoundException,
    UserLockoutException,
    UserNotSignedInException,
    UsernameExistsException,
    SessionExpiredException,
    UserSignUpExpiredException,
    DuplicateClaimException,
    InvalidClaimException,
    InvalidClaimForNotificationException,
    UserCancelledException,
    UpdateIdenzaVerificationTypeException,

    NETWORK_ERROR: NetworkError,
    TIMEOUT: TimeoutError,
    USER_NOT_FOUND: UserNotFoundException,
    USER_LOCKED_OUT: UserLockoutException,
    USER_NOT_SIGNED_IN: UserNotSignedInException,
    USERNAME_EXISTS: UsernameExistsException,
    SESSION_EXPIRED: SessionExpiredException,
    SIGN_UP_EXPIRED: UserSignUpExpiredException,
    DUPLICATE_CLAIM: DuplicateClaimException,
    INVALID_CLAIM: InvalidClaimException,
    CLAIM_UNREACHABLE: InvalidClaimForNotificationException,
    USER_CANCELLED: UserCancelledException,
    VERIFICATION_TYPE_NOT_UPDATED: UpdateIdenzaVerificationTypeException,
    UNKNOWN_ERROR: UnhandledAuthError,
  } satisfies Record<PersonAuthenticationErrorCode, CustomErrorClass> &
    Record<string, CustomErrorClass>),
);

/** Keeps the failure's code alone: its message may quote a claim, and callers log what they catch. */
export function toNamedError(failure: unknown): Error {
  if (failure instanceof TimeoutError) return failure;

  const { name } = toError(failure);
  const code = getErrorCode(failure) ?? name;
  const NamedError = ERROR_CLASSES.get(code) ?? ERROR_CLASSES.get(name) ?? UnhandledAuthError;
  return new NamedError(`Person authentication failed with ${code}.`);
}

/** Whether the person closed one of the phone's own dialogs. */
export async function isUserCancelledError(failure: unknown): Promise<boolean> {
  return toNamedError(failure) instanceof UserCancelledException;
}

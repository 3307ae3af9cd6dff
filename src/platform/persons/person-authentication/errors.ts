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
/** The person has entered too many wrong codes. */
export const UserLockoutException = createCustomError('UserLockoutException');
/** The person has no session on this phone, or it has ended. */
export const UserNotSignedInException = createCustomError('UserNotSignedInException');
/** The person has already signed up with a claim. */
export const UsernameExistsException = createCustomError('UsernameExistsException');
/** The code is too old, or a newer one was sent. */
export const SessionExpiredException = createCustomError('SessionExpiredException');
/** The person signed up, but did not enter a code in time. */
export const UserSignUpExpiredException = createCustomError('UserSignUpExpiredException');

/** The claim belongs to another person. */
export const DuplicateClaimException = createCustomError('DuplicateClaimException');
/** The service refuses the claim's format. */
export const InvalidClaimException = createCustomError('InvalidClaimException');
/** The service accepted the claim, but could not send a code to it. */
export const InvalidClaimForNotificationException = createCustomError(
  'InvalidClaimForNotificationException',
);

/** The person closed the PIN dialog. */
export const UserCancelledException = createCustomError(
  PcaPersonAuthenticationErrorCodes.USER_CANCELLED_EXCEPTION,
);
/** The PIN is set up, but the identity pool has not stored that. */
export const UpdateIdenzaVerificationTypeException = createCustomError(
  PcaPersonAuthenticationErrorCodes.UPDATE_IDENZA_VERIFICATION_TYPE_EXCEPTION,
);

/** Error classes by name, because some phones report a failure with a class, others with a code. */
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

/**
 * Converts an error, and keeps only its code: the message may quote a claim, and callers log their
 * errors.
 */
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

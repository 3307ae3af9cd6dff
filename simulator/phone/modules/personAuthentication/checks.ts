import type {
  PcaPersonAuthenticationModule,
  PersonAuthenticationErrorCode,
  PersonAuthenticationModule,
} from '#native';
import { personsOf } from '#simulator/people';
import { unpromised } from '#simulator/promises';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../../bridge/nativeError';
import { authentication, currentPersonId } from '../authentication';
import { network } from '../network';
import { identityOf } from './identities';
import { personSession } from './personSession';

export type Operation = keyof PersonAuthenticationModule | keyof PcaPersonAuthenticationModule;

/** Error codes that differ from the contract's, which aren't agreed on. `unpromised` sends them. */
const NAMES: Record<PersonAuthenticationErrorCode, string> = {
  NETWORK_ERROR: 'NetworkError',
  TIMEOUT: 'TimeoutError',
  USER_NOT_FOUND: 'UserNotFoundException',
  USER_LOCKED_OUT: 'UserLockoutException',
  USER_NOT_SIGNED_IN: 'UserNotSignedInException',
  USERNAME_EXISTS: 'UsernameExistsException',
  SESSION_EXPIRED: 'SessionExpiredException',
  SIGN_UP_EXPIRED: 'UserSignUpExpiredException',
  DUPLICATE_CLAIM: 'DuplicateClaimException',
  INVALID_CLAIM: 'InvalidClaimException',
  CLAIM_UNREACHABLE: 'InvalidClaimForNotificationException',
  USER_CANCELLED: 'UserCancelledException',
  VERIFICATION_TYPE_NOT_UPDATED: 'UpdateIdenzaVerificationTypeException',
  UNKNOWN_ERROR: 'UnhandledAuthError',
};

export const failure = (code: PersonAuthenticationErrorCode): Error =>
  nativeError(unpromised.get() === 'sent' ? code : NAMES[code]);

export const comingFailures = simulatedState<
  Partial<Record<Operation, readonly PersonAuthenticationErrorCode[]>>
>('phone.personAuthentication.failures', () => ({}));

export function failIfTold(operation: Operation): void {
  const [code, ...later] = comingFailures.get()[operation] ?? [];
  if (!code) return;
  comingFailures.update((all) => ({ ...all, [operation]: later }));
  throw failure(code);
}

export function requireNetwork(): void {
  if (!network.isOnline()) throw failure('NETWORK_ERROR');
}

/** Begins a call to the identity pool, which may fail. */
export function reachPool(operation: Operation): void {
  failIfTold(operation);
  requireNetwork();
}

function isInHousehold(personId: string): boolean {
  const account = authentication.signedInAccount();
  return account !== undefined && personsOf(account.id).some(({ id }) => id === personId);
}

export function requireInHousehold(personId: string): void {
  if (!isInHousehold(personId)) throw failure('UNKNOWN_ERROR');
}

export const isLockedOut = (personId: string) =>
  (identityOf(personId).lockedUntil ?? 0) > Date.now();

export function requireNoLockout(personId: string): void {
  if (isLockedOut(personId)) throw failure('USER_LOCKED_OUT');
}

/**
 * The session of any person, even if they aren't current: onboarding verifies people before it
 * makes them current.
 */
export function requireAnySession() {
  const session = personSession();
  if (!session || !isInHousehold(session.personId)) throw failure('USER_NOT_SIGNED_IN');
  return session;
}

/** The current person's session. Refuses that of somebody else. */
export function requireSession() {
  const session = requireAnySession();
  const current = currentPersonId();
  if (current !== null && current !== session.personId) throw failure('USER_NOT_SIGNED_IN');
  return session;
}

import type { AuthenticationErrorCode, AuthenticationEvents, AuthenticationModule } from '#native';
import { issueToken } from '#simulator/cloud';
import { findAccount, listAccounts, personsOf, type Account } from '#simulator/people';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import { network } from './network';
import { endPersonSession, openPersonSession } from './personAuthentication/personSession';
import { openSignInPage, signInPage } from './signInPage';

const TOKEN_LIFETIME_MS = 60 * 60 * 1000;

type Session =
  | { status: 'signedOut' }
  | { status: 'signedIn' | 'ended'; accountId: string; personId: string | null };

const session = simulatedState<Session>('phone.session', () => ({ status: 'signedOut' }));
const pinPreferences = simulatedState<Record<string, string>>('phone.pinPreferences', () => ({}));

const failure: (code: AuthenticationErrorCode) => Error = nativeError;

function signedInAccount(): Account | undefined {
  const current = session.get();
  return current.status === 'signedIn' ? findAccount(current.accountId) : undefined;
}

export function currentPersonId(): string | null {
  const current = session.get();
  return current.status === 'signedIn' ? current.personId : null;
}

export function requireAccount(): Account {
  const account = signedInAccount();
  if (account) return account;
  throw failure(session.get().status === 'ended' ? 'USER_HAS_LOGGED_OUT' : 'NOT_LOGGED_IN');
}

/** The person's id. Without one given, it's the account's first person. */
function requirePerson(personId: string | null): string {
  const persons = personsOf(requireAccount().id);
  const person = personId === null ? persons[0] : persons.find(({ id }) => id === personId);
  if (!person) throw failure('PERSON_NOT_FOUND');
  return person.id;
}

function setPerson(personId: string | null) {
  session.update((current) => (current.status === 'signedIn' ? { ...current, personId } : current));
}

/** Signs an account in without a current person, unless it returns to a session that was ended. */
function openSession(accountId: string): Account {
  const account = findAccount(accountId);
  if (!account) throw failure('UNKNOWN_ERROR');

  const last = session.get();
  const personId = last.status === 'ended' && last.accountId === accountId ? last.personId : null;
  session.set({ status: 'signedIn', accountId, personId });
  return account;
}

function signIn(accountId = listAccounts()[0].id): Account {
  const account = openSession(accountId);
  const [person] = personsOf(accountId);
  setPerson(person?.id ?? null);
  if (person) openPersonSession(person.id);
  return account;
}

export function tokenOf(kind: 'person' | 'account' | 'login', personId?: string): string {
  const expiresAt = Date.now() + TOKEN_LIFETIME_MS;
  return issueToken({ kind, accountId: requireAccount().id, personId, expiresAt });
}

const { emit } = simulateModule<AuthenticationModule, AuthenticationEvents>(
  'Authentication',
  {
    async logIn() {
      if (!network.isOnline()) throw failure('NETWORK_ERROR');
      return openSignInPage((answer) => {
        if (answer === 'cancel') throw failure('USER_CANCELLED');
        if (answer === 'fail') throw failure('UNKNOWN_ERROR');
        if (!network.isOnline()) throw failure('NETWORK_ERROR');
        return { directedId: openSession(answer.accountId).directedId };
      });
    },
    async logOut() {
      session.set({ status: 'signedOut' });
      endPersonSession();
    },
    isLoggedIn: async () => signedInAccount() !== undefined,
    getDirectedId: async () => requireAccount().directedId,

    getAccessToken: async () => tokenOf('person', requirePerson(currentPersonId())),
    getAccessTokenForPerson: async (personId) => tokenOf('person', requirePerson(personId)),
    getAccountAccessToken: async () => tokenOf('account'),
    getQsnKvtAccessToken: async () => tokenOf('login'),
    getCustomerMapCookies: async () => `session-token=${tokenOf('account')}`,

    getCurrentPersonId: async () => currentPersonId(),
    setCurrentPersonId: async (personId) => setPerson(requirePerson(personId)),
    clearCurrentPersonId: async () => setPerson(null),
    async updatePinPreference(personId, preference) {
      pinPreferences.update((all) => ({ ...all, [requirePerson(personId)]: preference }));
    },
  },
  { extras: ['isLoggedIn'], promises: { logIn: {} } },
);

export const authentication = {
  ...signInPage,
  signedInAccount,
  currentPersonId,
  /**
   * Signs in that account, or else the first, with its first person. This works without a page or
   * an application.
   */
  signIn,
  /** Leaves the account as the sign-in page does: without a current or verified person. */
  forgetPerson() {
    setPerson(null);
    endPersonSession();
  },
  pinPreferenceOf: (personId: string) => pinPreferences.get()[personId],

  /** Ends the session, as the service does. */
  endSession() {
    const current = session.get();
    if (current.status !== 'signedIn') return;
    session.set({ ...current, status: 'ended' });
    emit('AuthenticationError', { code: 'USER_HAS_LOGGED_OUT' });
  },
};

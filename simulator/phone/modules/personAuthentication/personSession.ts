import { simulatedState } from '#simulator/state';

const TOKEN_LIFETIME_MS = 60 * 60 * 1000;

interface PersonSession {
  personId: string;
  token: string;
  tokenExpiresAt: number;
}

const session = simulatedState<PersonSession | null>('phone.personSession', () => null);

/** The phone's one session. It belongs to the person who was verified last. */
export const personSession = () => session.get();

/** Begins a person's session, or renews the token of their present one. */
export function openPersonSession(personId: string): PersonSession {
  const tokenExpiresAt = Date.now() + TOKEN_LIFETIME_MS;
  const token = `simulated-token:identity:${personId}:${tokenExpiresAt}`;
  session.set({ personId, token, tokenExpiresAt });
  return { personId, token, tokenExpiresAt };
}

export const endPersonSession = () => session.set(null);

import { findAccount, personsOf, type Person } from '#simulator/people';

import { readToken, type TokenClaims } from '../tokens';
import { Refusal } from './answers';

// Each check refuses with 401 what is missing, and with 403 what is wrong. The difference
// matters: it's at a 403 that the application fetches a new token.

export function requireKey(given: string | null, key: string): void {
  if (!given) throw new Refusal(401, 'The request has no key.');
  if (given !== key) throw new Refusal(403, 'The key is not valid.');
}

export function requireToken(token: string | null, kind: TokenClaims['kind']): TokenClaims {
  if (!token) throw new Refusal(401, 'The request has no token.');

  const claims = readToken(token);
  if (!claims || !findAccount(claims.accountId)) throw new Refusal(403, 'The token is not valid.');
  if (claims.kind !== kind) throw new Refusal(403, `The token is no ${kind} token.`);
  if (claims.expiresAt <= Date.now()) throw new Refusal(403, 'The token has expired.');
  return claims;
}

/** The account whose map cookies the request carries. */
export function requireCookies(headers: Headers): TokenClaims {
  const cookies = headers.get('x-simulated-cookie') ?? '';
  return requireToken(/session-token=([^;]+)/.exec(cookies)?.[1] ?? null, 'account');
}

/** The person whose token this is. Refuses any other token. */
export function requirePerson(token: string | null): Person {
  const { accountId, personId } = requireToken(token, 'person');
  const person = personsOf(accountId).find(({ id }) => id === personId);
  if (!person) throw new Refusal(403, 'The account has no such person.');
  return person;
}

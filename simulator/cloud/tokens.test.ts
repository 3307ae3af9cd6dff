/*
 * Checks that claims survive the way into a token and back, and that malformed text yields
 * undefined.
 */
import { expect, it } from 'vitest';

import { issueToken, readToken, type TokenClaims } from './tokens';

const expiresAt = 1_798_200_000_000;

it.each<TokenClaims>([
  { kind: 'person', accountId: 'maya', personId: 'an id: 100% odd', expiresAt },
  { kind: 'account', accountId: 'jonas', expiresAt },
  { kind: 'login', accountId: 'new', expiresAt },
])('reads from a $kind token what it was issued for, though no two are alike', (claims) => {
  expect(readToken(issueToken(claims))).toEqual(claims);
  expect(issueToken(claims)).not.toBe(issueToken(claims));
});

// A lone "%" makes decoding throw, "never" becomes NaN, which the schema rejects, and the last
// text lacks its serial.
it.each([
  '',
  '%',
  'other-token:account:maya::1:abc',
  'simulated-token:master:maya::1:abc',
  'simulated-token:account:maya::never:abc',
  'simulated-token:account:maya::1',
])('takes "%s" for no token', (text) => {
  expect(readToken(text)).toBeUndefined();
});

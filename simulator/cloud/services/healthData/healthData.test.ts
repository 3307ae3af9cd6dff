/*
 * Tests how the endpoint refuses requests. Bad credentials and bodies go through the whole
 * simulated cloud and show in the HTTP status, while bad GraphQL operations go through askAs and
 * show as errors in the answer's body.
 */
import { expect, it } from 'vitest';

import { issueToken, simulatedCloud, simulatedSettings, type TokenClaims } from '../../index';
import { askAs } from './askAs';

const { healthDataEndpoint, healthDataApiKey } = simulatedSettings;

function tokenWith(claims?: Partial<TokenClaims>) {
  const expiresAt = Date.now() + 3_600_000;
  return issueToken({
    kind: 'person',
    accountId: 'maya',
    personId: 'person-maya',
    expiresAt,
    ...claims,
  });
}

/**
 * The defaults are valid, so a case spoils one thing and its status has no other cause.
 */
async function statusOf({
  map = tokenWith(),
  key = healthDataApiKey,
  body = '{"query":"{ __typename }"}',
}) {
  const init = { method: 'POST', headers: { map, 'x-api-key': key }, body };
  return (await simulatedCloud.handle(new Request(healthDataEndpoint, init))).status;
}

it('has a key of the usual form', () => {
  expect(healthDataApiKey).toMatch(/^[A-Za-z0-9]{40}$/);
});

// A missing credential gives 401, a wrong one 403, and a body that can't be used 400.
it.each([
  [200, 'all in order', {}],
  [401, 'no key', { key: '' }],
  [403, 'a wrong key', { key: 'wrong' }],
  [401, 'no token', { map: '' }],
  [403, 'a made-up token', { map: 'let me in' }],
  [403, 'an expired token', { map: tokenWith({ expiresAt: 1 }) }],
  [403, 'an account token', { map: tokenWith({ kind: 'account' }) }],
  [403, 'a person of another account', { map: tokenWith({ personId: 'person-jonas' }) }],
  [400, 'a body that is not JSON', { body: '{ __typename }' }],
  [400, 'no query', { body: '{}' }],
])('answers %i to a request with %s', async (status, _, request) => {
  expect(await statusOf(request)).toBe(status);
});

// The first three fail when the document is parsed or checked against the schema. The last
// document is valid and fails when its variables are read, since askAs is given none here.
it.each([
  ['{ activitySummary(', 'Syntax Error'],
  ['{ horoscope }', 'Cannot query field "horoscope"'],
  ['{ activitySummary { __typename } }', 'is required'],
  [
    'query ($input: PeriodInput!) { activitySummary(input: $input) { __typename } }',
    'invalid value',
  ],
])('does not run %s', async (query, message) => {
  expect(await askAs('maya', query)).toMatchObject({
    errors: [{ message: expect.stringContaining(message) }],
  });
});

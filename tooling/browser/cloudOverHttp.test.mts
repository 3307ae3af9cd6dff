/*
 * Sends real HTTP requests through a preview server, which both tests share, to check the path to
 * the simulated services and back.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';

import { issueToken, simulatedSettings } from '#simulator/cloud';
import { personsOf } from '#simulator/people';

import { servePreview } from './builtPreview.mts';
import type { PreviewServer } from './previewServer.mts';

let server: PreviewServer;

beforeAll(async () => {
  // The folder doesn't matter, because no page is requested.
  server = await servePreview(import.meta.dirname);
});

afterAll(() => server.close());

test("hands a request's method, headers and body to the service, and its answer back", async () => {
  const token = issueToken({
    kind: 'person',
    accountId: 'maya',
    personId: personsOf('maya')[0]?.id,
    expiresAt: Date.now() + 60_000,
  });
  const ask = (map: string) =>
    fetch(simulatedSettings.healthDataEndpoint.replace('https://', `${server.url}cloud/`), {
      method: 'POST',
      headers: { 'x-api-key': simulatedSettings.healthDataApiKey, map },
      body: JSON.stringify({ query: '{ __typename }' }),
    });

  const answer = await ask(token);
  expect(answer.headers.get('content-type')).toContain('json');
  expect(await answer.json()).toEqual({ data: { __typename: 'Query' } });
  // The same request with another `map` gets a 403, which shows that this header arrives and that
  // the service's status comes back.
  expect((await ask('forged')).status).toBe(403);
});

test('names a host that is not simulated', async () => {
  const answer = await fetch(`${server.url}cloud/elsewhere.test/picture.png`);

  // The error's text becomes the body of the 502, so the host can be read there.
  expect(answer.status).toBe(502);
  expect(await answer.text()).toContain('elsewhere.test');
});

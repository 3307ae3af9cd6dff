import { expect, test, vi } from 'vitest';

import { NativeAuthentication } from '#native';
import { simulatedCloud, simulatedSettings } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { fetchResponseSizeInBytes } from './fetchResponseSizeInBytes';
import { fetchWithTimeoutAndRetry } from './fetchWithTimeoutAndRetry';
import { readBlobAsBase64 } from './readBlobAsBase64';

const { healthDataEndpoint, healthDataApiKey } = simulatedSettings;
const { log, network, steps } = simulatedPhone;
const REQUEST = 'health-data.simulated.test/person/graphql/';

const countRequests = () => steps.list().filter((step) => step.includes(REQUEST)).length;

/** Sends a request with many secrets. Answers the response or the error, and the secrets. */
async function send(signal?: AbortSignal) {
  simulatedPhone.authentication.signIn();
  const token = await NativeAuthentication.getAccessToken();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });

  let outcome: unknown;
  void fetchWithTimeoutAndRetry({
    url: `${healthDataEndpoint}?signature=secret-signature`,
    requestInit: {
      method: 'POST',
      headers: { map: token, 'x-api-key': healthDataApiKey },
      body: JSON.stringify({ query: '{ secretAlias: __typename }' }),
      signal,
    },
  })
    .catch((error: unknown) => error)
    .then((settled) => (outcome = settled));
  while (outcome === undefined) await vi.advanceTimersByTimeAsync(500);

  return { outcome, secrets: [token, healthDataApiKey, 'secret-signature', 'secretAlias'] };
}

test('a request without an answer is sent again', async () => {
  steps.refuse(REQUEST, 2);

  expect((await send()).outcome).toMatchObject({ status: 200 });
  expect(log.messages({ level: 'error' })).toEqual([
    expect.stringMatching(/^Got error when fetching .*graphql\/: .*, trying again$/),
    expect.any(String),
  ]);
});

test('a silent service is asked four times, each under the time limit', async () => {
  steps.silence(REQUEST);

  expect((await send()).outcome).toMatchObject({ message: 'withRetryAndTimeout timeout 5000' });
  expect(countRequests()).toBe(4);
});

test('a request that its caller has aborted is not sent again', async () => {
  network.goOffline();

  await send(AbortSignal.abort());

  expect(log.messages({ level: 'error' })).toEqual([]);
});

test('a refusal is final, keeps its status without JSON, and tells no secret', async () => {
  const handle = vi
    .spyOn(simulatedCloud, 'handle')
    .mockResolvedValue(new Response('<html>Bad gateway', { status: 502 }));

  const { outcome, secrets } = await send();

  expect(handle).toHaveBeenCalledOnce();
  expect(outcome).toMatchObject({
    status: 502,
    message: `Request to ${healthDataEndpoint} failed with status 502, options: {"method":"POST"}, error: <html>Bad gateway, 502`,
  });
  expect(log.messages({ level: 'error', tag: 'FetchUtils' })).toHaveLength(2);
  for (const secret of secrets) expect(log.messages().join()).not.toContain(secret);
});

test.each([
  [{ 'Content-Length': '2048' }, 2048],
  [{ 'Content-Length': '0' }, 0],
  [{ 'Content-Length': 'much' }, -1],
  [undefined, -1],
])('the size of a response with %o is %i', (headers, size) => {
  expect(fetchResponseSizeInBytes(new Response(null, { headers }))).toBe(size);
});

test('a blob is read as Base64, and a data URL of another kind is refused', async () => {
  const blob = new Blob(['hello'], { type: 'text/plain' });
  expect(await readBlobAsBase64(blob, new FileReader())).toBe('aGVsbG8=');

  const reader = new FileReader();
  reader.readAsDataURL = () => reader.readAsText(new Blob([`data:text/plain,${'x'.repeat(40)}`]));
  await expect(readBlobAsBase64(blob, reader)).rejects.toThrow(
    'Unexpected header in base64 file: data:text/plain,xxxxxxxxxxxxxx...',
  );
});

import { beforeEach, expect, test, vi } from 'vitest';

import { nativeFetch } from '#native';
import { Authentication } from '#platform/authentication';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { ArvexManagerKeys, BodyModelArtifactClient, VoiceModelArtifactClient } from './index';

const service = simulatedCloud.service('artifacts');

const askForBodyModel = (metadata = {}) =>
  new BodyModelArtifactClient().getUrl({ key: ArvexManagerKeys.SM_TRIS_BASISV_KEY, metadata });

const askForVoiceModel = async () =>
  new VoiceModelArtifactClient().getUrl(
    'vbm-models-android',
    'vad',
    await Authentication.getAccessToken(),
  );

const sentFilter = () => service.requests()[0]?.url.split('?artifactFilter=')[1] ?? '';
const decode = (text: string) =>
  new TextDecoder().decode(Uint8Array.from(atob(text), (byte) => byte.charCodeAt(0)));

/** Waits for all retries, and answers the result or the failure. */
async function outcomeOf(ask: () => Promise<unknown>) {
  vi.useFakeTimers();
  const outcome = ask().catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(60_000);
  return outcome;
}

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
});

test.each(['android', 'ios'] as const)('finds a voice model on %s', async (os) => {
  simulatedPhone.platform.set(os);
  const file = await nativeFetch((await askForVoiceModel()) ?? '');

  expect(await file.text()).toContain('vad');
  expect(decode(sentFilter())).toBe(
    `{"artifactType":"orvel-vbm","artifactKey":"vbm-models-android","filters":{"os":["${os}"],"version":["1.0.0"],"name":["vad"]}}`,
  );
});

test('sends the filter as plain Base64 of UTF-8, and logs no query or token', async () => {
  const url = await askForBodyModel({ tag: ['größe >>>???'] });

  expect(url).toMatch(/sm4-2_tris_basisV\?signature=/);
  expect(sentFilter()).toMatch(/\+.*\//);
  expect(decode(sentFilter())).toBe(
    '{"artifactType":"orvel-body","artifactKey":"sm4-2_tris_basisV","filters":{"tag":["größe >>>???"]}}',
  );
  const logged = simulatedPhone.log.messages().join('\n');
  expect(logged).toContain('Download Url: https://');
  expect(logged).not.toMatch(/signature|artifactFilter|simulated-token/);
});

test.each([
  ['404', () => service.refuse(404), 'CLIENT_ERROR_BAD_REQUEST', 1],
  ['503', () => service.refuse(503), 'SERVICE_ERROR', 4],
  ['nonsense', () => service.answerNonsense(), 'SERVICE_ERROR', 1],
  ['a lost answer', () => service.loseAnswer(), 'CLIENT_ERROR_FAILED_REQUEST', 1],
  ['silence', () => service.silence(), 'CLIENT_ERROR_FAILED_REQUEST', 1],
])('body scan: %s', async (_, breakIt, code, requests) => {
  breakIt();
  expect(await outcomeOf(askForBodyModel)).toMatchObject({ code });
  expect(service.requests()).toHaveLength(requests);
});

test.each([
  ['503', () => service.refuse(503), { status: 503 }, 1],
  ['silence', () => service.silence(), { name: 'TimeoutError' }, 4],
])('voice tone: %s', async (_, breakIt, failure, requests) => {
  breakIt();
  expect(await outcomeOf(askForVoiceModel)).toMatchObject(failure);
  expect(service.requests()).toHaveLength(requests);
});

test.each([askForBodyModel, askForVoiceModel])('an answer after 9 s counts', async (ask) => {
  service.delay(9000);
  expect(await outcomeOf(ask)).toContain('?signature=');
  expect(service.requests()).toHaveLength(1);
});

test.each([askForBodyModel, askForVoiceModel])('an answer without address is none', async (ask) => {
  // The service answers status 200, but only with a message.
  service.refuse(200);
  expect(await ask()).toBeUndefined();
});

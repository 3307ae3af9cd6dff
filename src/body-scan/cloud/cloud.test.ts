import { decode } from 'js-base64';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import {
  bodyBackupOf,
  simulatedBodyScan,
  simulatedCloud,
  simulatedHealthData,
  storedObjects,
} from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { mockSimulatorCameraMetadata } from '../common';
import { mayaAsScanned } from './cloud.fixtures';
import {
  amend,
  buildAssetMetadataShapeFromCameraMetadata,
  create,
  deleteVbcSession,
  downloadEphemeralColdraObject,
  downloadSessionAssets,
  newPrivacyContextToken,
  processWithBodyModelTexture,
  putEphemeralColdraObject,
  putEphemeralColdraObjectContent,
  saveSessionAssets,
} from './index';

const { files, steps } = simulatedPhone;
const MAYA = 'person-maya';
const SESSION = 'session:1';
const experiments = Promise.resolve({ whitelistedFeatures: ['Corsa'], sourceFeatures: [] });
const AGREED = newPrivacyContextToken({ privacyPref: { bodyBackupsEnabled: true } });

const at = (name: string) => `/documents/scan/${name}`;
const film = (name: string, content = 'cGljdHVyZQ==') => files.put(at(name), { size: 7, content });
const begin = () => create(SESSION, mayaAsScanned, experiments);

async function upload(names: readonly string[]) {
  const { bucket, path, region } = await begin();
  const assets = names.map(async (name) => {
    film(name);
    const coldraObject = { bucket, region, key: `${path}/${SESSION}-${name}.jpg` };
    await putEphemeralColdraObject(coldraObject, at(name));
    const assetMetadata = buildAssetMetadataShapeFromCameraMetadata(mockSimulatorCameraMetadata);
    return [name, { coldraObject, assetMetadata }] as const;
  });
  return Object.fromEntries(await Promise.all(assets));
}

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  simulatedBodyScan.setComputing({ takesMs: 0 });
});

test('a session takes photos, answers with a result and its model, and goes with its files', async () => {
  const photos = await upload(['front', 'back', 'left']);
  await amend(SESSION, photos, { state: 'errored', stateDetails: 'twirlTimeout' });
  const result = await processWithBodyModelTexture(SESSION, photos, mayaAsScanned, 'Full');

  expect(result.bodyFat.unit).toBe('Percentage');
  const place = result.bodyModel.vertices?.coldraObject;
  if (place) await downloadEphemeralColdraObject(place, at('vertices'));
  expect(files.paths()).toContain(at('vertices'));
  expect(simulatedBodyScan.sessionsOf(MAYA)).toMatchObject([
    {
      userMetadata: { sex: 'Female', ageInYears: 34, heightMeters: 1.68, weightKg: 61.5 },
      sourceMetadata: { experiments: { whitelistedFeatures: ['Corsa'] } },
      assets: { front: {}, back: {}, left: {} },
      status: { state: 'errored', stateDetails: 'twirlTimeout' },
    },
  ]);

  await deleteVbcSession(SESSION);
  await deleteVbcSession(SESSION);
  expect(storedObjects()).toEqual([]);
  expect(simulatedBodyScan.sessionsOf(MAYA)).toEqual([]);
});

describe('a request that fails', () => {
  const service = simulatedCloud.service('bodyScan');
  const operations = [begin, () => amend(SESSION, {}), () => deleteVbcSession(SESSION)];

  test.each([
    ['is worth another attempt after a fault', () => service.refuse(500), 'Service Fault', true],
    ['is after a refusal of the moment', () => service.refuse(429), 'Bad Request', true],
    ['is not after one for good', () => service.refuse(400), 'Bad Request', false],
    ['is without an answer', () => service.breakOff(), 'halfway', true],
  ])('%s', async (_, causeTrouble, message, isRetryable) => {
    causeTrouble();
    for (const operation of operations) {
      const failure = await operation().catch((error: unknown) => error);
      expect(failure).toMatchObject({ message: expect.stringContaining(message) });
      expect(failure instanceof Error && failure.name === 'RetryableError').toBe(isRetryable);
    }
  });

  test('tells the log neither address nor token nor person', async () => {
    await begin();
    const logged = simulatedPhone.log.messages({ tag: 'VbcSessions' });
    expect(logged).toEqual([
      expect.stringMatching(/^Successfully called \w+, status: 200, requestId: null\.$/),
    ]);
  });
});

describe('a file on its way', () => {
  const storage = simulatedCloud.service('objectStorage');

  async function send(owner?: AbortSignal) {
    const { bucket, path, region } = await begin();
    film('front');
    const location = { bucket, region, key: `${path}/front.jpg` };
    return putEphemeralColdraObject(location, at('front'), owner);
  }

  test.each([
    ['broken off', () => storage.breakOff(), 'RetryableError'],
    ['answered with a fault', () => storage.refuse(503), 'RetryableError'],
    ['refused for the moment', () => storage.refuse(403), 'RetryableError'],
    ['refused for good', () => storage.refuse(413), 'FileTransferError'],
    ['offline', () => steps.refuse('Files.upload'), 'RetryableError'],
  ])('that is %s says whether to try again', async (_, causeTrouble, name) => {
    causeTrouble();
    await expect(send()).rejects.toMatchObject({ name });
    expect(storedObjects()).toEqual([]);
  });

  test('arrives though its owner gives up, and is the last', async () => {
    const stop = steps.stopBefore('Files.upload');
    const owner = new AbortController();
    const sending = send(owner.signal);
    await stop.reached;
    owner.abort();
    stop.goOn();
    await sending;
    expect(storedObjects()).toHaveLength(1);
    await expect(send(owner.signal)).rejects.toMatchObject({ name: 'AbortError' });
  });

  test('is given up after a while of silence', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    storage.silence();
    const [failure] = await Promise.all([
      send().catch((error: unknown) => error),
      vi.advanceTimersByTimeAsync(60_000),
    ]);
    expect(failure).toMatchObject({ name: 'RetryableError' });
  });

  test('can be a text', async () => {
    const { bucket, path, region } = await begin();
    const location = { bucket, region, key: `${path}/metadata.json` };
    const { networkThroughput } = await putEphemeralColdraObjectContent(location, '{"pose":1}');
    expect(networkThroughput).toBeGreaterThan(0);
    expect(storedObjects()).toMatchObject([{ contentType: 'application/json', size: 10 }]);
  });
});

describe('the backup', () => {
  const save = (...names: string[]) =>
    saveSessionAssets(
      SESSION,
      names.map((name) => ({ assetId: `scan/${name}`, path: at(name) })),
      AGREED,
    );

  test('brings back what was saved', async () => {
    film('front', 'ZnJvbnQ=');
    film('back', 'YmFjaw==');
    await save('front', 'back');
    await downloadSessionAssets(SESSION, AGREED, (id) => at(`again-${id.replace('/', '-')}`));
    const { readFile } = await import('#native/files');
    expect(await readFile(at('again-scan-front'))).toBe('ZnJvbnQ=');
    expect(await readFile(at('again-scan-back'))).toBe('YmFjaw==');
  });

  test('saves the others when one file is missing, and says so', async () => {
    film('back');
    await expect(save('gone', 'back')).rejects.toThrow("isn't on this phone");
    expect(bodyBackupOf(MAYA)).toMatchObject([{ assetId: 'scan/back' }]);
  });

  test("stays its owner's when another person takes the phone meanwhile", async () => {
    addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
    film('front');
    const stop = steps.stopBefore('Files.upload');
    const saving = save('front');
    await stop.reached;
    await Authentication.setCurrentPersonId('person-theo');
    stop.goOn();
    await saving;
    expect([bodyBackupOf(MAYA).length, bodyBackupOf('person-theo').length]).toEqual([1, 0]);
  });

  test('refuses who has not agreed', async () => {
    const token = newPrivacyContextToken({ privacyPref: { bodyBackupsEnabled: false } });
    simulatedHealthData.addBodyScans(MAYA, 1);
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    await Promise.all([
      expect(downloadSessionAssets(SESSION, token, at)).rejects.toThrow('Bad Request'),
      vi.advanceTimersByTimeAsync(60_000),
    ]);
  });
});

test.each([
  [true, '{"qelt1.orvel.env.privacy-pref.body-backups-enabled":true}'],
  [undefined, '{}'],
])('a privacy context token says %s, and never the same twice', (bodyBackupsEnabled, claims) => {
  const create = () => newPrivacyContextToken({ privacyPref: { bodyBackupsEnabled } }).split('.');
  const [first, second] = [create(), create()];
  expect(first.map((part) => decode(part))).toEqual([
    '{"alg":"none","typ":"JWT"}',
    claims,
    expect.stringMatching(/^[A-Z_]{45}[0-9a-f-]{36}$/),
  ]);
  expect(second.slice(0, 2)).toEqual(first.slice(0, 2));
  expect(second[2]).not.toBe(first[2]);
  expect(newPrivacyContextToken({ privacyPref: {} }, '?').split('.')[2]).toBe('Pw==');
});

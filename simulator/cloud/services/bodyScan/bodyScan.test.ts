/*
 * Walks through a body scan the way the app does: create a session, upload pictures to the object
 * storage with signed requests, ask for the result and delete the session. The helpers build on
 * each other, with the session's answer giving the bucket, path and region that the uploads need.
 * The tests then cover repeated requests, lost connections, expired credentials and keys of
 * another account.
 */
import { beforeEach, expect, it, vi } from 'vitest';

import { IdenzaAuthentication, nativeFetch } from '#native';
import { Authentication } from '#platform/authentication';
import { signRequest } from '#platform/signed-requests';
import { simulatedPhone } from '#simulator/phone';

import { simulatedCloud, simulatedSettings, storedObjects } from '../../index';
import { simulatedBodyScan } from './bodyScan';
import { bodyScanConfiguration } from './configuration';

const { orchestratorEndpoint, EASIdenzaPoolId, EASIdenzaPoolRegion } = bodyScanConfiguration;
const { objectStorageHost, objectStorageSigningName } = simulatedSettings;
const MAYA = { sex: 'Female', ageInYears: 34, heightMeters: 1.68, weightKg: 61.5 };

/**
 * The answer stays undefined unless the text starts like a JSON object, so callers that expect
 * none look at the status.
 */
async function ask(method: string, path: string, body?: object) {
  const response = await nativeFetch(`${orchestratorEndpoint}/${path}`, {
    method,
    headers: {
      Map: await Authentication.getAccessToken(),
      ...(body && { 'content-type': 'application/json; charset=utf-8' }),
    },
    body: body && JSON.stringify(body),
  });
  const text = await response.text();
  return { status: response.status, answer: text.startsWith('{') ? JSON.parse(text) : undefined };
}

/**
 * The identity is fetched first because the session is created for it. What comes back says where
 * this session's pictures belong.
 */
async function create(id: string) {
  const identity = await IdenzaAuthentication.getEphemeralIdenzaId(
    EASIdenzaPoolId,
    EASIdenzaPoolRegion,
  );
  const { answer } = await ask('POST', id, {
    idenza_identity_id: identity,
    sourceMetadata: { experiments: { whitelistedFeatures: [], sourceFeatures: [] } },
    userMetadata: MAYA,
  });
  return answer.ephemeral_asset_storage;
}

type Place = { bucket: string; key: string; region: string };

const getCredentials = () =>
  IdenzaAuthentication.getQsnIdenzaCredentials(EASIdenzaPoolId, EASIdenzaPoolRegion);

/**
 * Signs for the region in the place, so a test can provoke a refusal by changing it. Without given
 * credentials it asks for them on each call; passing some in lets a test go on using old ones.
 */
async function reach(
  method: 'GET' | 'PUT',
  { bucket, key, region }: Place,
  credentials?: Awaited<ReturnType<typeof getCredentials>>,
) {
  const path = `/${bucket}/${key}`;
  const headers = await signRequest(
    { method, host: objectStorageHost, path, headers: { 'content-type': 'image/jpeg' } },
    {
      credentials: credentials ?? (await getCredentials()),
      region,
      service: objectStorageSigningName,
      isBodyUnread: true,
    },
  );
  // These nine characters are the size of 9 that a later test expects.
  const body = method === 'PUT' ? 'a picture' : undefined;
  return nativeFetch(`https://${objectStorageHost}${path}`, { method, headers, body });
}

/** A session with its three pictures, as the question for the result names them. */
async function upload(id: string) {
  // Uploads one after the other and insists on each, so a test that calls this can rely on three
  // stored pictures.
  const { bucket, path, region } = await create(id);
  const assets: Record<string, { coldraObject: Place }> = {};
  for (const side of ['front', 'back', 'left']) {
    const coldraObject = { bucket, key: `${path}/${id}-${side}Image.jpg`, region };
    assets[side] = { coldraObject };
    expect((await reach('PUT', coldraObject)).status).toBe(200);
  }
  return assets;
}

const compute = (id: string, assets: object) =>
  ask('POST', `${id}/body-model-texture`, { assets, userMetadata: MAYA });

// The cached token is dropped after the reset, so the tests ask for a new one. Computing takes no
// time here, which spares them any waiting for the result.
beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  simulatedBodyScan.setComputing({ takesMs: 0 });
});

it('computes one result from pictures that have come, and leaves the model in the storage', async () => {
  const assets = await upload('one');
  const { answer } = await compute('one', assets);

  expect(answer.bodyFat.amount).toBeGreaterThan(24);
  expect(answer.bodyFat.amount).toBeLessThan(31);
  const vertices = await reach('GET', answer.bodyModel.vertices.coldraObject);
  // A vertex is three 32-bit floats, or 12 bytes, so a whole file leaves no remainder.
  expect((await vertices.arrayBuffer()).byteLength % 12).toBe(0);

  // Asking again for the same session must repeat the result. A second session gets a different
  // one, although the person's data and the picture contents are the same.
  expect((await compute('one', assets)).answer).toEqual(answer);
  const second = await compute('two', await upload('two'));
  expect(second.answer.bodyFat).not.toEqual(answer.bodyFat);

  // Nothing was ever uploaded under this key, and one missing picture is enough for a refusal.
  const missing = { coldraObject: { ...assets.front?.coldraObject, key: 'maya/one/missing' } };
  expect((await compute('one', { ...assets, front: missing })).status).toBe(400);
});

it('deletes a session with its pictures, and again without a fault', async () => {
  await upload('one');
  await upload('other');
  expect((await ask('DELETE', 'one')).status).toBe(200);
  // Deleting what is already gone succeeds, so a caller may repeat the request when unsure.
  expect((await ask('DELETE', 'one')).status).toBe(200);

  expect(storedObjects('maya/one/')).toEqual([]);
  // The other session keeps its three pictures, which shows that the deletion goes by session and
  // not by account.
  expect(storedObjects('maya/other/')).toHaveLength(3);
  expect(simulatedBodyScan.sessionsOf('person-maya')).toMatchObject([{ id: 'other' }]);
});

it('counts how often a key was written, also when the answer was lost', async () => {
  const { bucket, path, region } = await create('one');
  const place = { bucket, key: `${path}/front`, region };
  const storage = simulatedCloud.service('objectStorage');

  // This upload fails before anything is stored.
  storage.breakOff(1);
  await expect(reach('PUT', place)).rejects.toThrow('halfway');
  expect(storedObjects()).toEqual([]);

  // This one fails for the caller too, yet the object has been stored. The repeat therefore makes
  // it two writes of one object, with nothing but the count to show it.
  storage.loseAnswer(1);
  await expect(reach('PUT', place)).rejects.toThrow('broke');
  await reach('PUT', place);
  expect(storedObjects()).toMatchObject([{ size: 9, timesWritten: 2 }]);
});

it("takes no expired credentials, and no other account's key", async () => {
  const { bucket, path, region } = await create('one');
  const place = { bucket, key: `${path}/front`, region };
  const credentials = await getCredentials();
  // The path of the key begins with another account, while the credentials belong to this one.
  expect((await reach('PUT', { ...place, key: 'jonas/one/front' })).status).toBe(403);
  // Depends on the identity pool's region being a different one from the storage's.
  expect((await reach('PUT', { ...place, region: EASIdenzaPoolRegion })).status).toBe(403);

  // Moves the date one hour ahead. Only Date is faked, so real timers go on running and the
  // requests can finish.
  vi.useFakeTimers({ now: Date.now() + 3_600_000, toFake: ['Date'] });
  expect((await reach('PUT', place, credentials)).status).toBe(403);
  // The same place works with newly fetched credentials, so the refusal before was due to their
  // age.
  expect((await reach('PUT', place)).status).toBe(200);
});

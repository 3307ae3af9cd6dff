import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { encode } from 'js-base64';
import { expect, it } from 'vitest';

import { AiwModelKey, ArvexArtifacts, type ArvexArtifact } from '#camera-workouts/content';
import { readZip } from '#simulator/zip';

import { issueToken, simulatedArtifacts, simulatedCloud, simulatedSettings } from '../../index';

async function ask({ key, filter }: Pick<ArvexArtifact, 'key' | 'filter'>) {
  const question = { artifactType: 'orvel-wai', artifactKey: key, filters: filter };
  const address = `${simulatedSettings.artifactsEndpoint}/v2/deviceArtifacts/`;
  const owner = { accountId: 'maya', personId: 'person-maya' };
  const token = issueToken({ kind: 'person', ...owner, expiresAt: Date.now() + 60_000 });
  const response = await simulatedCloud.handle(
    new Request(`${address}?artifactFilter=${encode(JSON.stringify(question))}`, {
      headers: { 'x-qlt-access-token': token },
    }),
  );
  if (!response.ok) return { status: response.status };

  const { downloadUrl, checksum, arvexArtifactIdentifier } = await response.json();
  const file = await simulatedCloud.handle(new Request(downloadUrl));
  const bytes = new Uint8Array(await file.arrayBuffer());
  return { bytes, isAsSaid: bytesToHex(md5(bytes)) === checksum.md5, arvexArtifactIdentifier };
}

const read = (bytes?: Uint8Array) => JSON.parse(new TextDecoder().decode(bytes));
const { VIDEO_COLLECTION, TEST_VIDEO_COLLECTION, AUDIO_COLLECTION } = ArvexArtifacts;

it('has each model for both systems, in the version that is asked for', async () => {
  for (const os of ['ios', 'android']) {
    for (const model of Object.values(AiwModelKey)) {
      const key = `${model}-${os}`;
      const { bytes, isAsSaid } = await ask({ key, filter: { os: [os], version: ['3.3.9'] } });
      expect([read(bytes), isAsSaid]).toEqual([{ model: key, version: '3.3.9' }, true]);
    }
  }
  const mixedUp = { key: 'rep-count-ios', filter: { os: ['android'], version: ['2.2.2'] } };
  expect(await ask(mixedUp)).toEqual({ status: 404 });
});

it.each([VIDEO_COLLECTION, TEST_VIDEO_COLLECTION, ArvexArtifacts.CONTENT_TESTING_PAGE_COLLECTION])(
  'packs the collection $compressedFileName',
  async (artifact) => {
    const [[name, content] = [], ...others] = readZip(
      (await ask(artifact)).bytes ?? new Uint8Array(),
    );
    expect([name, others]).toEqual([`${artifact.compressedFileName}.json`, []]);
    expect(read(content).length).toBeGreaterThan(100);
  },
);

it('publishes new versions, and makes trouble with one key alone', async () => {
  const { key } = AUDIO_COLLECTION;
  const before = await ask(AUDIO_COLLECTION);
  simulatedArtifacts.publishNewVersion(key);
  const after = await ask(AUDIO_COLLECTION);
  expect(after.arvexArtifactIdentifier).not.toBe(before.arvexArtifactIdentifier);
  expect(read(after.bytes)).toEqual(read(before.bytes));

  simulatedArtifacts.setTrouble(key, 'wrong checksum');
  expect(await ask(AUDIO_COLLECTION)).toMatchObject({ isAsSaid: false });
  simulatedArtifacts.setTrouble(key, 'not JSON');
  const { bytes, isAsSaid } = await ask(AUDIO_COLLECTION);
  expect(isAsSaid).toBe(true);
  expect(() => read(bytes)).toThrow(SyntaxError);
  expect(await ask(VIDEO_COLLECTION)).toMatchObject({ isAsSaid: true });
});

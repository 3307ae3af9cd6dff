/*
 * Checks the backup of scan files through the simulated cloud's request handler: who may store and
 * read them, when they vanish, and that an added history has files without any upload.
 */
import { encode } from 'js-base64';
import { expect, it } from 'vitest';

import { bodyBackupOf, issueToken, simulatedCloud, simulatedHealthData } from '../../index';
import { startDeletionAs } from '../healthData/askAs';
import { bodyScanConfiguration } from './configuration';

/**
 * A body turns the request into a PUT; without one it is a GET.
 */
function ask(path: string, { hasAgreed = true, accountId = 'maya', body = '' } = {}) {
  const personId = `person-${accountId}`;
  const claims = { 'qelt1.orvel.env.privacy-pref.body-backups-enabled': hasAgreed };
  // The service wants three readable Base64 segments but looks only into the middle one, so the
  // last can be any text.
  const token = ['{"alg":"none","typ":"JWT"}', JSON.stringify(claims), 'PREFIX'].map((text) =>
    encode(text),
  );
  return simulatedCloud.handle(
    new Request(`${bodyScanConfiguration.backupEndpoint}/${path}`, {
      method: body ? 'PUT' : 'GET',
      headers: {
        map: issueToken({ kind: 'person', accountId, personId, expiresAt: Date.now() + 60_000 }),
        'x-privacy-context': token.join('.'),
      },
      body: body || undefined,
    }),
  );
}

it('keeps the files of a scan for who has agreed, and shows them to nobody else', async () => {
  expect((await ask('one/front', { body: 'a picture', hasAgreed: false })).status).toBe(403);
  expect((await ask('one/front', { body: 'a picture' })).status).toBe(204);

  expect(await (await ask('one/front')).text()).toBe('a picture');
  expect(await (await ask('one')).json()).toEqual({ assets: [{ assetId: 'front' }] });
  // Files are looked up under the person in the token, so another account finds nothing at the
  // same path.
  expect((await ask('one/front', { accountId: 'jonas' })).status).toBe(404);
});

it('loses them with the scans', async () => {
  await ask('one/front', { body: 'a picture' });
  await startDeletionAs('maya', 'VBC_SCANS');
  expect(bodyBackupOf('person-maya')).toEqual([]);
});

it('draws the files of an added history', async () => {
  simulatedHealthData.addBodyScans('person-maya', 1, '2025-05-14T08:00:00Z');
  // The id contains a slash, which must be encoded to remain one path segment.
  const session = encodeURIComponent('scan/2025-05-14');
  const { assets } = await (await ask(session)).json();
  expect(assets).toHaveLength(6);

  const photo = await ask(`${session}/${encodeURIComponent(assets[0].assetId)}`);
  // Bitmap files begin with these two letters.
  expect((await photo.text()).slice(0, 2)).toBe('BM');
});

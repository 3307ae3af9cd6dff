import { beforeEach, expect, test } from 'vitest';

import { localVideoCollection, waiVideoAssets } from '#camera-workouts/samples';
import { setClient } from '#platform/media-metadata';
import { mediaLibrary, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MediaResolver } from './MediaResolver';
import { randomPlaceholderMediaId } from './placeholders';

const ids = localVideoCollection.map(({ videoMediaId }) => videoMediaId);
const [missing = ''] = ids;

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  setClient();
});

test('all clips are found but the unknown one, and all placeholders as one film', async () => {
  mediaLibrary.publish(missing, undefined);
  const placeholders = [randomPlaceholderMediaId(), randomPlaceholderMediaId()];
  const found = await MediaResolver.resolveVideoMediaUris([...ids, '', ...placeholders]);

  expect([...found.keys()]).toEqual([...ids, ...placeholders]);
  const withoutAddress = [...found.values()].filter(({ hostedUri }) => !hostedUri);
  expect(withoutAddress).toEqual([
    { assetId: missing, hostedUri: null, localUri: null, shouldBeCached: false },
  ]);
  const addresses = new Set(placeholders.map((id) => found.get(id)?.hostedUri));
  expect([...addresses]).toEqual([expect.stringContaining('placeholder')]);
});

test('a service that refuses is a failure, not a clip that nobody knows', async () => {
  simulatedCloud.service('mediaMetadata').refuse(403);
  await expect(MediaResolver.resolveImageMediaUris(['first'])).rejects.toThrow('403');
});

test('developers see which clips were never published', async () => {
  const resolved = await MediaResolver.debugResolveAssets(waiVideoAssets);
  const unpublished = resolved.filter(({ videoUri, ffUri }) => !videoUri || !ffUri);
  expect(unpublished.map(({ videoMediaId }) => videoMediaId)).toEqual(['orvel.media.unpublished']);
});

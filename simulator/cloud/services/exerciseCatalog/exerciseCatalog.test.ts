/*
 * Tests the catalog by sending whole requests through the simulated cloud, then looks up the film
 * ids from the answers in the media library. The tests share the simulator's state: the one about
 * trouble restores its film, while the last one leaves the assessment at two exercises, and
 * earlier ones count on four.
 */
import { expect, it } from 'vitest';

import {
  issueToken,
  mediaLibrary,
  simulatedCloud,
  simulatedExerciseCatalog,
  simulatedSettings,
} from '../../index';

const { exerciseCatalogHost, exerciseCatalogKey, exerciseCatalogWelcomeItemId } = simulatedSettings;

/**
 * With a body it sends a POST, without one a GET. The token is made anew for each call and lasts a
 * minute.
 */
async function ask(path: string, body?: object) {
  const expiresAt = Date.now() + 60_000;
  const owner = { accountId: 'maya', personId: 'person-maya' };
  const response = await simulatedCloud.handle(
    new Request(`https://${exerciseCatalogHost}/v1/${path}`, {
      method: body ? 'POST' : 'GET',
      headers: {
        map: issueToken({ kind: 'person', ...owner, expiresAt }),
        'x-api-key': exerciseCatalogKey,
      },
      body: body && JSON.stringify(body),
    }),
  );
  return response.json();
}

interface Exercise {
  title: string;
  captureVideo: { id: string };
  instructionVideos: { id: string }[];
}

it('has a film of its own for all that it shows, but for one that was never published', async () => {
  const { exercises } = await ask('groups/3?withInstructions=true');
  const { groups } = await ask('correctives?withInstructions=true');
  const shown: Exercise[] = [...exercises, ...groups.flat()];
  // Four exercises of the assessment and twelve correctives, each with a capture film and an
  // introduction, make 32 films.
  const addresses = shown
    .flatMap(({ captureVideo, instructionVideos }) => [captureVideo, ...instructionVideos])
    .map(({ id }) => JSON.stringify(mediaLibrary.find(id)?.JWPlayer));

  // JSON.stringify gives undefined for undefined, so a film that the library doesn't know remains
  // countable. It's that of "Side plank".
  expect(addresses.filter((address) => address === undefined)).toHaveLength(1);
  // The single undefined counts as one distinct value, so the sizes agree only if no two films
  // share an address.
  expect(new Set(addresses).size).toBe(addresses.length);
});

it('leaves out the instructions unless they are asked for, and items that it does not know', async () => {
  const { exercises } = await ask('groups/3');
  expect(exercises.map(({ instructionVideos }: Exercise) => instructionVideos.length)).toEqual([
    0, 0, 0, 0,
  ]);
  const { items } = await ask('items', { itemIds: ['nothing', exerciseCatalogWelcomeItemId] });
  expect(items).toMatchObject([{ captureVideo: { videoDurationSeconds: 20 } }]);
});

it('has a film make trouble, and puts it back', async () => {
  const { exercises } = await ask('groups/3');
  // The third exercise is "Squat", whose film the next step breaks. The id stays the same
  // throughout.
  const { id } = exercises[2].captureVideo;
  const before = mediaLibrary.find(id);

  simulatedExerciseCatalog.setFilmTrouble('Squat', 'missing');
  expect(mediaLibrary.find(id)).toMatchObject({
    JWPlayer: { location: expect.stringMatching(/missing-12s\.mp4$/) },
  });
  simulatedExerciseCatalog.setFilmTrouble('Squat');
  expect(mediaLibrary.find(id)).toEqual(before);
});

it('can make an assessment shorter', async () => {
  simulatedExerciseCatalog.shortenEvaluation(2);
  // The ids are cut together with the exercises, so both lists have to be checked.
  const { exercises, exerciseIds } = await ask('groups/3');
  expect([exercises.length, exerciseIds.length]).toEqual([2, 2]);
});

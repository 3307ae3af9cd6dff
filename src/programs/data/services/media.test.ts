/*
 * Checks how pictures get from the simulated media service into the store's labImageIdsToSrc, and
 * from there into pages. The tests count the service's requests before and after a step to see
 * what was asked for again. They also refuse or delay its answers, and clear the store while a
 * request is under way.
 */
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { getLabDomain } from '#programs/base';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { getActivitySessionDetailPage, loadDao, updateMediaAssets } from '..';
import { startProgramsStore } from '../../programs.fixtures';

const media = simulatedCloud.service('mediaMetadata');
const DISCO = 'workout-disco-beginner';

beforeEach(startProgramsStore);

test("a page's cards get their pictures, and those that are known aren't asked for again", async () => {
  const filterParams = [{ type: 'Domain', value: 'ACTIVITY' }];
  const load = () => loadDao('test', 'browseWorkoutsDao', { filterParams, fromStart: true });
  media.refuse(503);
  await load();
  // A failed request must leave no entry, or the load after the recovery would take the pictures
  // as known.
  expect(getLabDomain().labImageIdsToSrc.size).toBe(0);
  expect(simulatedPhone.log.messages({ tag: 'LabCloudLogs' })).toContainEqual(
    expect.stringContaining('Encountered an error while getImageSrcMapForAssetIds'),
  );

  media.recover();
  await load();
  const [entry] = getLabDomain().workoutsBrowsePageConfigs.values();
  const items = entry?.config?.browsePageItems;
  const [card] = items?.layoutType === 'List' ? items.cards : [];
  expect(getLabDomain().labImageIdsToSrc.get(card?.image ?? '')).toMatch(/^http/);

  // Counted after the browse page has its pictures, so the session's page must manage with those
  // alone.
  const asked = media.requests().length;
  await getActivitySessionDetailPage(card?.contentId ?? '');
  expect(media.requests()).toHaveLength(asked);
});

test('loads that run side by side ask for a picture once', async () => {
  const id = 'orvel.media.content.activity-disco-beginner';
  const asked = media.requests().length;

  // The check is inside, so that it runs as soon as each call ends. A call that leaves the request
  // to the other one must still wait for the picture.
  const ask = async () => {
    await updateMediaAssets([id]);
    expect(getLabDomain().labImageIdsToSrc.get(id)).toMatch(/^http/);
  };
  await Promise.all([ask(), ask()]);
  expect(media.requests()).toHaveLength(asked + 1);
});

test("pictures that come after a sign-out stay out of the next person's slice", async () => {
  const id = 'orvel.media.content.activity-disco-beginner';
  media.delay(100);
  const late = updateMediaAssets([id]);
  // The order matters: the request is started but not awaited, so its answer comes only after the
  // slice was cleared.
  dispatch(getActionCreators().clearLabDomainState());
  await late;
  expect(getLabDomain().labImageIdsToSrc.size).toBe(0);

  media.recover();
  // Asking for the same id again shows that the discarded answer didn't leave it marked as known
  // or still loading.
  await updateMediaAssets([id]);
  expect(getLabDomain().labImageIdsToSrc.has(id)).toBe(true);
});

test("a session's page shows its workout's pictures, and does without those that can't be found", async () => {
  const known = await getActivitySessionDetailPage(DISCO);
  expect(known).toMatchObject({
    contentTitle: expect.stringContaining('Disco'),
    contentImage: expect.stringMatching(/^http/),
    provider: { logoAsset: expect.stringMatching(/^http/) },
  });

  // Forgets the pictures loaded above, so that they can't fill this page.
  dispatch(getActionCreators().clearLabDomainState());
  expect(await getActivitySessionDetailPage('workout-salsa-beginner')).toMatchObject({
    contentImage: '',
    provider: { name: expect.any(String) },
  });
});

test('a picture that the service lacks is counted, and so is an answer that lacks none', async () => {
  const counts = () =>
    simulatedPhone.metrics
      .list()
      .filter(({ metric }) => metric === 'NoMissingAsset')
      .map(({ methodName, value }) => [methodName, value]);

  await updateMediaAssets(['orvel.media.content.activity-disco-beginner']);
  await updateMediaAssets(['nowhere']);
  // The value is 1 if nothing was missing and 0 otherwise. The calls above are awaited one by one,
  // which fixes the order, and an additional count would fail the comparison.
  expect(counts()).toEqual([
    ['MediaMetadata', 1],
    ['MediaMetadata', 0],
  ]);
});

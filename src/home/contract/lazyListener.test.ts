/*
 * Checks that a lazy listener loads its domain's code on first use, passes requests and batches
 * through unchanged, tries again after a failed load and hands an early end on to the domain's
 * generator. The tests share one registered card and one fake domain, and `gather` drains a
 * generator so that a whole run can be compared at once.
 */
import { expect, test, vi } from 'vitest';

import { type DomainManifest, loadWhenShown } from '#core/manifest';
import { feedRequest } from '#simulator/testing';

import { lazyListener, type PresentableDataRequest, type RegisteredCard } from './index';

interface StepsProps {
  cardKey: string;
  steps: number;
}

const card: RegisteredCard = {
  key: 'pct://ulvet/steps',
  slotType: 'feed',
  component: loadWhenShown(async () => ({ default: ({ steps }: StepsProps) => steps })),
};

/**
 * The second batch carries the request's `origin`, so a wrapper that dropped the request would
 * fail the comparison below.
 */
const feed = {
  async *registerPresentableData() {
    yield [card];
  },
  async *loadPresentableData({ origin }: PresentableDataRequest, { key }: RegisteredCard) {
    yield [{ key, data: { steps: 10 } }];
    yield [{ key, data: { steps: 20, origin } }];
  },
};

/**
 * Batches stay apart instead of being flattened, so the number of yields shows too: a single yield
 * of `[card]` gives `[[card]]`.
 */
async function gather<Batch>(batches: AsyncIterable<Batch>) {
  const gathered = [];
  for await (const batch of batches) gathered.push(batch);
  return gathered;
}

test("a manifest's listener loads no code until its cards are asked for", async () => {
  const load = vi.fn(async () => feed);
  const listener = lazyListener('Ulvet', load);
  const manifest: DomainManifest = {
    name: 'UlvetDomain',
    pages: {},
    debugPages: {},
    homePageUpdateListener: listener,
    domainHubUpdateListener: listener,
  };

  expect(manifest.homePageUpdateListener?.name).toBe('Ulvet');
  expect(load).not.toHaveBeenCalled();

  expect(await gather(listener.registerPresentableData(feedRequest))).toEqual([[card]]);
  expect(await gather(listener.loadPresentableData(feedRequest, card))).toEqual([
    [{ key: card.key, data: { steps: 10 } }],
    [{ key: card.key, data: { steps: 20, origin: 'initialize' } }],
  ]);
});

test('code that fails to load fails that run alone', async () => {
  // Only the first call rejects. The second run passes because the listener forgets the rejected
  // promise instead of awaiting it again.
  const load = vi.fn(async () => feed).mockRejectedValueOnce(new Error('No such module'));
  const listener = lazyListener('Ulvet', load);

  await expect(gather(listener.registerPresentableData(feedRequest))).rejects.toThrow(
    'No such module',
  );
  expect(await gather(listener.registerPresentableData(feedRequest))).toEqual([[card]]);
});

test("ending a load early lets the domain's code clean up", async () => {
  const cleanUp = vi.fn();
  async function* loadPresentableData() {
    try {
      yield [];
    } finally {
      cleanUp();
    }
  }
  const listener = lazyListener('Ulvet', async () => ({ ...feed, loadPresentableData }));

  const batches = listener.loadPresentableData(feedRequest, card);
  // The generator has to be inside its `try` first: `return()` on one that hasn't started ends it
  // without running `finally`.
  await batches.next();
  await batches.return();

  expect(cleanUp).toHaveBeenCalledOnce();
});

test('only a domain that wants server widgets asks for any', async () => {
  const wish = { pageSlotMappings: { Homepage: ['scheduled'] }, requestContext: {} };
  const wishing = { ...feed, requestForZpxWidgets: async () => wish };

  expect(await lazyListener('HomePage', async () => wishing).requestForZpxWidgets?.()).toBe(wish);
  // The wrapper has this method even when the domain doesn't, so having no wish shows as an
  // undefined result.
  expect(await lazyListener('Ulvet', async () => feed).requestForZpxWidgets?.()).toBeUndefined();
});

import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import { type DomainManifest, loadWhenShown } from '#core/manifest';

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

const request: PresentableDataRequest = {
  origin: 'initialize',
  requestId: 1,
  cacheTimeoutMs: 1000,
  aboveTheFoldTimeoutMs: 5000,
  belowTheFoldTimeoutMs: 12_000,
  requestStartDateTime: DateTime.now().startOf('day'),
  requestEndDateTime: DateTime.now(),
};

const feed = {
  async *registerPresentableData() {
    yield [card];
  },
  async *loadPresentableData({ origin }: PresentableDataRequest, { key }: RegisteredCard) {
    yield [{ key, data: { steps: 10 } }];
    yield [{ key, data: { steps: 20, origin } }];
  },
};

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

  expect(await gather(listener.registerPresentableData(request))).toEqual([[card]]);
  expect(await gather(listener.loadPresentableData(request, card))).toEqual([
    [{ key: card.key, data: { steps: 10 } }],
    [{ key: card.key, data: { steps: 20, origin: 'initialize' } }],
  ]);
});

test('code that fails to load fails that run alone', async () => {
  const load = vi.fn(async () => feed).mockRejectedValueOnce(new Error('No such module'));
  const listener = lazyListener('Ulvet', load);

  await expect(gather(listener.registerPresentableData(request))).rejects.toThrow('No such module');
  expect(await gather(listener.registerPresentableData(request))).toEqual([[card]]);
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

  const batches = listener.loadPresentableData(request, card);
  await batches.next();
  await batches.return();

  expect(cleanUp).toHaveBeenCalledOnce();
});

test('only a domain that wants server widgets asks for any', async () => {
  const wish = { pageSlotMappings: { Homepage: ['scheduled'] }, requestContext: {} };
  const wishing = { ...feed, requestForZpxWidgets: async () => wish };

  expect(await lazyListener('HomePage', async () => wishing).requestForZpxWidgets?.()).toBe(wish);
  expect(await lazyListener('Ulvet', async () => feed).requestForZpxWidgets?.()).toBeUndefined();
});

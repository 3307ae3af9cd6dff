// This file runs at every start, so it loads nothing else.

import { DateTime } from 'luxon';

import { loadWhenShown, type DomainManifest } from '#core/manifest';
import type { PresentableDataListener } from '#home/contract';
import { range } from '#platform/utilities';

const DEBUG_DYNAMIC_KEY = 'pct://homepage/debugDynamicCard';

/** A mistyped number must not bring the application down. */
const MAX_COUNT = 10_000;

const component = loadWhenShown(() => import('./DebugFeedCard'));

let dynamicCardCount = 0;

const listener: PresentableDataListener = {
  name: 'HomePageDebugListener',

  async *registerPresentableData() {
    const slotLayoutMetadata = { date: DateTime.now() };
    yield [{ key: DEBUG_DYNAMIC_KEY, slotType: 'feed', component, slotLayoutMetadata }];
  },

  async *loadPresentableData(_, { key }) {
    if (key !== DEBUG_DYNAMIC_KEY) return;
    yield range(0, dynamicCardCount).map((index) => ({
      key: `${DEBUG_DYNAMIC_KEY}/${index}`,
      data: { testID: `dynamicFeedCard${index}`, header: 'Debug Dynamic Feed Card' },
    }));
  },
};

/** Adds any number of cards to the real feed, from its next refresh on. */
export const homePageDebugManifest = {
  getDynamicCardCount: () => dynamicCardCount,
  setDynamicCardCount: (count: number): void => {
    dynamicCardCount = Math.min(Math.max(0, count), MAX_COUNT);
  },
  manifest: {
    name: 'HomePageDebug',
    pages: {},
    debugPages: {},
    homePageUpdateListener: listener,
  } satisfies DomainManifest,
};

import { DateTime } from 'luxon';

import type { CardBatches, LoadedCard, RegisteredCard } from '#home/contract';
import { dsarBannerStatus } from '#identity/privacy-common';

// The card never loads. It is there so that each load of the feed refreshes the header's banner.

const DummyFeedComponent = () => null;

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield [
    {
      key: 'pct://DSAR/DsarBanner',
      slotType: 'feed',
      component: DummyFeedComponent,
      slotLayoutMetadata: { date: DateTime.now() },
    },
  ];
}

export async function* loadPresentableData(): CardBatches<LoadedCard> {
  void dsarBannerStatus.updateDsarBannerStatus();
  yield undefined;
}

import { DateTime } from 'luxon';

import type { CardBatches, LoadedCard, RegisteredCard } from '#home/contract';
import { dsarBannerStatus } from '#identity/privacy-common';

// This card never shows. It only exists so that each load of the feed refreshes the banner in the
// header.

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

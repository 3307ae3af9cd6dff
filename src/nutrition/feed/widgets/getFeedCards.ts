import * as v from 'valibot';

import type { LoadedCard } from '#home/contract';
import { filterMap } from '#platform/utilities';
import type { SlotWidgetResult } from '#presentation/client';
import { NavigationAction } from '#presentation/manifests';
import { Homepage } from '#presentation/schema';

import { FeedCard, type FeedCardData } from './cardData';
import { constructCustomMetadata } from './customMetadata';
import { getWidgetsFromZPC } from './getWidgetsFromZPC';
import { orNothing } from './mealCards';

const DEFAULT_KEY = 'pct://nutrition/unspecifiedKey';

function transformZpxToFeedCardPresentableData(
  record: Homepage.FeedWhatsNewCardV3,
): LoadedCard<FeedCardData> {
  const instanceType = record.key ?? undefined;
  const key = instanceType ?? DEFAULT_KEY;
  const data = v.parse(FeedCard, {
    headerText: record.header,
    imageUrl: record.imageUrl,
    cardKey: key,
    action: NavigationAction.fromNavigateToPage(record.navigateAction),
  });
  return { key, data, slotLayoutMetadata: { instanceType } };
}

const filterReturnedWidgets = (widgets: SlotWidgetResult['widgets']): LoadedCard<FeedCardData>[] =>
  filterMap(widgets, ({ data }) =>
    data instanceof Homepage.FeedWhatsNewCardV3
      ? orNothing(() => transformZpxToFeedCardPresentableData(data))
      : null,
  );

/** News about recipes. */
export async function getFeedCards(slotName: string): Promise<LoadedCard<FeedCardData>[]> {
  const customMetadata = await constructCustomMetadata();
  const [slot] = await getWidgetsFromZPC([slotName], 'Homepage', customMetadata);
  return filterReturnedWidgets(slot?.widgets ?? []);
}

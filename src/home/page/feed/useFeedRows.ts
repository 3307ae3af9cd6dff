import { useMemo } from 'react';

import { HomePageCardWrapperComponent } from '#home/cards';
import type { PresentableDataManager } from '#home/feed';
import type { ScrollingPageListItem as Row } from '#ui/pages';

import { useFeaturedCards } from '../dealer/useFeaturedCards';
import { buildGenericListItem } from '../lists/buildGenericListItem';
import { HomePageReminderCardCarousel } from '../lists/HomePageReminderCardCarousel';
import type { SlotBuilder } from '../lists/ListItem';
import { featuredContentTitleListItem, feedTitleListItem } from '../lists/titleItems';
import { usePresentableData } from '../lists/usePresentableData';
import { useFitnessPlanContent, useFitnessPlanInterventionContent } from '../plan/planSections';
import { FeatureAwareMetricsList } from '../tiles/FeatureAwareMetricsList';
import { MeasuredCard } from './blankCards';
import { EmptyFeed } from './EmptyFeed';
import { listDomainTiles } from './listDomainTiles';
import type { Feed } from './useFeed';

const buildReminderRow: SlotBuilder<Row> = (...cards) => [
  {
    key: 'reminders',
    component: HomePageReminderCardCarousel,
    data: { data: buildGenericListItem(...cards) },
  },
];

/** Gives all rows below the header, from the top down. Sections without cards take no room. */
export function useFeedRows(
  manager: PresentableDataManager,
  feed: Feed,
  isEmpty: boolean,
): readonly Row[] {
  const { cards, order, renderedCards, isDealt, awaitedSlots, onRefreshAsked } = feed;
  const tiles = useMemo(
    (): Row => ({
      key: 'metric-list',
      component: FeatureAwareMetricsList,
      data: { pageManager: manager },
    }),
    [manager],
  );
  const reminders = usePresentableData(manager, [['reminder', buildReminderRow]]);
  const manifests = manager.getManifests();
  const domainTiles = useMemo(() => listDomainTiles(manifests), [manifests]);
  const emptyFeed = useMemo(
    (): Row => ({
      key: 'empty-feed',
      component: EmptyFeed,
      data: { onPressTryAgain: onRefreshAsked },
    }),
    [onRefreshAsked],
  );
  const plan = useFitnessPlanContent(cards, awaitedSlots);
  const interventions = useFitnessPlanInterventionContent(cards);
  const featured = useFeaturedCards(cards, order);

  return useMemo(() => {
    const dealt = renderedCards.map((row) =>
      row.component === HomePageCardWrapperComponent ? { ...row, component: MeasuredCard } : row,
    );
    // The rows below the feed come after the first deal, or every dealt card would push them down.
    const below = isDealt && featured.length > 0 ? [featuredContentTitleListItem, ...featured] : [];
    // With a card of the plan above, "nothing today" would be untrue.
    const emptyMessage = plan.length + interventions.length > 0 ? [] : [emptyFeed];

    return [
      tiles,
      ...reminders,
      ...domainTiles,
      ...plan,
      ...interventions,
      ...(isEmpty ? emptyMessage : [feedTitleListItem]),
      ...dealt,
      ...below,
    ];
  }, [
    tiles,
    reminders,
    domainTiles,
    emptyFeed,
    plan,
    interventions,
    renderedCards,
    isDealt,
    isEmpty,
    featured,
  ]);
}

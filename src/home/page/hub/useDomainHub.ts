import { DateTime } from 'luxon';
import { useEffect, useEffectEvent, useRef } from 'react';

import {
  defaultHubDaysOfData,
  DEVICE_SYNC_ORIGIN,
  homePageMetrics,
  type PresentableDataManager,
} from '#home/feed';
import type { ScrollingPageListItem as Row } from '#ui/pages';

import { buildGenericListItem } from '../lists/buildGenericListItem';
import type { SlotBuilder, SlotBuilders } from '../lists/ListItem';
import { useFailedCards } from '../lists/useFailedCards';
import { useFrozenValue } from '../lists/useFrozenValue';
import { usePresentableData } from '../lists/usePresentableData';
import { RivuzeDomainHubList } from './RivuzeDomainHubList';
import { RivuzeDomainIngressList, type HubSection } from './RivuzeDomainIngressList';
import { useSyncRefresh } from './useSyncRefresh';

/** A slot without cards takes no room. */
function asOneRow(row: Row): SlotBuilder<Row> {
  return (...cards) => {
    const data = buildGenericListItem(...cards);
    return data.length > 0 ? [{ ...row, data: { ...row.data, data } }] : [];
  };
}

function asIngressList(showInSection: HubSection): SlotBuilder<Row> {
  const key = `ingress-list-${showInSection}`;
  return asOneRow({
    key,
    component: RivuzeDomainIngressList,
    data: { listKey: key, showInSection },
  });
}

const BUILDERS: SlotBuilders<Row> = [
  ['hub', asOneRow({ key: 'RivuzeDomainHubList', component: RivuzeDomainHubList })],
  ['active', asIngressList('active')],
  ['inactive', asIngressList('inactive')],
];

export function refreshHub(manager: PresentableDataManager, force = false): void {
  const end = DateTime.now();
  const start = end.minus({ days: defaultHubDaysOfData }).startOf('day');
  void manager.refresh(DEVICE_SYNC_ORIGIN, { start, end }, force);
}

/**
 * Counts when the hub first shows, and once for each sync whose cards come later than a second
 * after it.
 */
function useDomainHubRefreshMetrics(isRefreshing: boolean, items: readonly Row[]): void {
  const isRecorded = useRef(false);
  const onItems = useEffectEvent((_items: readonly Row[]) => {
    if (isRefreshing || isRecorded.current) return;
    isRecorded.current = true;
    homePageMetrics.recordCounter('HubDataLoadedAfterInitialTimeout', 'Count');
  });

  useEffect(() => {
    if (isRefreshing) isRecorded.current = false;
  }, [isRefreshing]);
  useEffect(() => onItems(items), [items]);
}

/** The hub's carousel and lists. They don't change in the first second after a sync has started. */
export function useDomainHub(manager: PresentableDataManager): readonly Row[] {
  // The manager may have collected long before the hub is first opened, and have missed syncs
  // since.
  useEffect(() => {
    if (manager.getSnapshot().phase === 'collected') refreshHub(manager);
  }, [manager]);

  const isRefreshing = useSyncRefresh((force) => refreshHub(manager, force));
  useFailedCards(manager);
  const items = usePresentableData(manager, BUILDERS);
  useDomainHubRefreshMetrics(isRefreshing, items);

  const shown = useFrozenValue(!isRefreshing, items);
  // A hub that is first opened during a sync has no cards to keep, and would say that it's empty.
  return shown.length > 0 ? shown : items;
}

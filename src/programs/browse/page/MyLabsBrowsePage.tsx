import { useScrollToTop } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef } from 'react';

import { useIsPageFocused, usePageEvent, usePageParams } from '#core/navigation';
import type { Domain } from '#platform/catalog';
import { perfComponentAnalysis } from '#platform/metrics';
import { AdherenceCarousel } from '#programs/adherence';
import { labDomainDynamicLogEvent, useLabDomain } from '#programs/base';
import { browsePageMetrics } from '#programs/browse-metrics';
import { useCatalogPages } from '#programs/cards';
import { countFilters, type BrowseContentKey } from '#programs/data';
import { DynamicFilterBottomSheetContent } from '#programs/filters';
import { NotUpdated, RenderErrorWrapper } from '#programs/page-parts';
import { RivuzeScrollingPageList, type ScrollingPageListHandle } from '#ui/pages';

import {
  loadBrowsePage,
  loadBrowsePages,
  tryAgain,
  updateListBrowsePageFilterParams,
} from './browseActions';
import { BrowseHeader } from './BrowseHeader';
import { browsePageSelectors } from './browsePageView';
import { contentTypeBrowseSettings } from './contentTypes';
import { DomainFilterOptions } from './DomainFilterOptions';
import { getDomainTabsWithCohortixStatus } from './domainTabs';
import { useIsMindfulnessSinglesEnabled, useIsSleepSinglesEnabled } from './gates';
import { browseListPageContent } from './rows/browseListPageContent';
import { useBrowsePlace } from './useBrowsePlace';

const PAGE_NAME = 'RiDezBrowsePage';

function useDomainTabs() {
  const hasSleepSingles = useIsSleepSinglesEnabled();
  const hasMindfulnessSingles = useIsMindfulnessSinglesEnabled();
  return useMemo(
    () => getDomainTabsWithCohortixStatus(hasSleepSingles, hasMindfulnessSingles),
    [hasSleepSingles, hasMindfulnessSingles],
  );
}

const FILTERS = { objectName: 'browse_filters_bottom_sheet_clicked', objectValue: 'FILTERS' };
const SEE_RESULTS = {
  objectName: 'browse_filters_see_results_clicked',
  objectValue: 'SEE RESULTS',
};

function logFilterPress(button: typeof FILTERS, domainName: Domain, contentType: BrowseContentKey) {
  void labDomainDynamicLogEvent('INTERACTION', {
    ...button,
    objectType: 'BUTTON',
    eventAction: 'TAP',
    domainName,
    contentType,
  });
}

function useShownPages(contentKey: BrowseContentKey) {
  const filters = useLabDomain(contentTypeBrowseSettings[contentKey].queryParamsSelector);
  return useCatalogPages(
    useCallback(
      (fromStart) => loadBrowsePage(contentKey, filters, fromStart),
      [contentKey, filters],
    ),
  );
}

/** Programs that need an answer now, above the featured contents. */
const REMINDERS = { key: 'browse-reminders', component: AdherenceCarousel };

/** Shows the catalog, domain by domain. */
function MyLabsBrowsePage() {
  const tabs = useDomainTabs();
  const place = useBrowsePlace(tabs);
  const { domain, contentTypes, contentKey, open, setFilterSheetOpen } = place;
  const view = useLabDomain(browsePageSelectors[contentKey]);
  const { loadingState, filterConfig, filterWidget, hasNextPage } = view;
  const { lostPage, loadNext, tryAgain: continueLoading } = useShownPages(contentKey);

  usePageEvent('didFocus', () => {
    browsePageMetrics.stopTimerAndRecordForegroundOnlyLatency(
      'RiDezBrowsePage.FocusFromHomeTabNavigation',
    );
  });
  const isFocused = useIsPageFocused();
  const lifetime = useLabDomain((lab) => lab.lifetime);
  useEffect(() => {
    if (isFocused) void loadBrowsePages();
  }, [isFocused, lifetime]);

  const params = usePageParams<'MyLabsBrowsePageWrapper'>();
  const list = useRef<ScrollingPageListHandle>(null);
  useScrollToTop(list);
  useEffect(() => list.current?.scrollToTop(), [domain, contentKey, params]);

  const filterCount = countFilters(view);
  const rows = useMemo(() => {
    const cards = browseListPageContent(view, {
      hasLostPage: lostPage === 'next',
      embeddedPageName: PAGE_NAME,
      onTryAgain: () => tryAgain(contentKey),
      onContinue: continueLoading,
    });
    const isOld = lostPage === 'first' && view.layoutType !== undefined;
    const data = { onTryAgain: continueLoading };
    const failure = isOld ? [{ key: 'browse-not-updated', component: NotUpdated, data }] : [];
    if (contentTypes.length === 0) return [...failure, REMINDERS, ...cards];

    // The filter bar stays while contents load or fail, as the domain's others may still be there.
    const filterBar = {
      contentTypes,
      selectedContentKey: contentKey,
      onSelect: (next: BrowseContentKey) => open({ domain, contentKey: next }),
      filterCount,
      onFilterPress() {
        logFilterPress(FILTERS, domain, contentKey);
        setFilterSheetOpen(true);
      },
    };
    return [
      ...failure,
      { key: 'browse-filter-widget', component: DomainFilterOptions, data: filterBar },
      ...cards,
    ];
  }, [
    view,
    contentTypes,
    contentKey,
    domain,
    filterCount,
    open,
    setFilterSheetOpen,
    lostPage,
    continueLoading,
  ]);

  const canLoadNextPage = hasNextPage && !loadingState?.loading && !lostPage;
  return (
    <>
      <RivuzeScrollingPageList
        ref={list}
        testID="browse-page"
        header={
          <BrowseHeader
            tabs={tabs}
            selectedTabIndex={place.tabIndex}
            onTabPress={(tab) =>
              open({ domain: tab.domain, contentKey: tab.contentTypes[0] ?? 'PROGRAMS' })
            }
          />
        }
        listData={rows}
        bottomLoading={loadingState?.nextPageLoading}
        shouldRenderSyncSpinner={false}
        overrideListProps={{
          onEndReached: canLoadNextPage ? loadNext : undefined,
        }}
      />
      {contentTypes.length > 0 && (
        <RenderErrorWrapper errorSource={`Browse${contentKey}`} size="Small">
          <DynamicFilterBottomSheetContent
            visible={place.isFilterSheetOpen}
            filterConfig={filterConfig}
            filterWidget={filterWidget}
            loading={!loadingState || (loadingState.loading && !loadingState.nextPageLoading)}
            contentType={contentKey}
            onFilterChange={(filters) => updateListBrowsePageFilterParams(contentKey, filters)}
            onClose={() => {
              logFilterPress(SEE_RESULTS, domain, contentKey);
              setFilterSheetOpen(false);
            }}
          />
        </RenderErrorWrapper>
      )}
    </>
  );
}

export default perfComponentAnalysis(PAGE_NAME)(MyLabsBrowsePage);

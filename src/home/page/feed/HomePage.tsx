import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { noteFirstFigures } from '#core/lifecycle';
import {
  CardsImpressionContextProvider,
  FeedMetadataContextProvider,
  UpdateState,
} from '#home/cards';
import type { PresentableDataManager } from '#home/feed';
import { CohortixConfigProvider } from '#home/treatments';
import { RivuzeScrollingPageList, type ScrollingPageListHandle } from '#ui/pages';
import { rivuzeColorsV2 } from '#ui/tokens';

import { useAnalyticsVisitDuration } from '../analytics/useAnalyticsVisitDuration';
import { useAppBackground } from '../analytics/useAppBackground';
import { useNavigationEnabled } from '../analytics/useNavigationEnabled';
import {
  DEFAULT_IMPRESSION_CONFIG,
  useFeedCardVisibilityAnalyticsRecorder,
} from '../analytics/visibility';
import { BluetoothPermissions } from '../header/devices/BluetoothPermissions';
import { HomePageHeader } from '../header/HomePageHeader';
import { UPDATES_BAR_HEIGHT, UpdatesPill } from '../header/UpdatesPill';
import {
  CardsOutOfSight,
  CardWatchContext,
  isFirstCardDrawn,
  useBlankCards,
  useIsEmpty,
} from './blankCards';
import { FeedRefreshControl } from './FeedRefreshControl';
import { useFeed } from './useFeed';
import { useFeedRows } from './useFeedRows';
import { useFeedScroll } from './useFeedScroll';
import { useUpdatesPill } from './useUpdatesPill';

/** How far below the screen cards are drawn. */
const DRAW_DISTANCE = 250;

interface HomePageProps {
  /** The application's manager, or a developer page's own. */
  manager: PresentableDataManager;
}

// The header and the permissions stay the same elements, so that neither is drawn again with the
// feed.
const header = <HomePageHeader usePersonName showNotificationBanners />;
const bluetoothPermissions = <BluetoothPermissions />;

function FeedList({ manager }: HomePageProps) {
  const list = useRef<ScrollingPageListHandle>(null);
  const { scroll, isAnchored, onScroll, scrollToTop } = useFeedScroll(list);
  const { blankCards, reportBlank } = useBlankCards();
  const feed = useFeed(manager, scroll, blankCards);
  const { noteSeen, waitingKeys } = feed;
  const isEmpty = useIsEmpty(feed.order, blankCards);
  const isAnyWaitingDrawn = waitingKeys.some((key) => blankCards.get(key) === false);
  const watch = useMemo(() => ({ reportBlank, noteSeen }), [reportBlank, noteSeen]);
  const rows = useFeedRows(manager, feed, isEmpty);
  const pill = useUpdatesPill(manager, feed, isAnyWaitingDrawn, scrollToTop);
  const isInFront = useNavigationEnabled();

  const { updateState, cards, isDealt, isRefreshAsked } = feed;
  const onViewableItemsChanged = useFeedCardVisibilityAnalyticsRecorder(updateState, cards);
  const hasData = feed.order.some((key) => cards.has(key));
  useAnalyticsVisitDuration({ loading: !isDealt || isRefreshAsked, updateState, hasData });
  useAppBackground();

  // After a pull, cards below the screen don't have to wait for figures.
  const hasFigures =
    updateState === UpdateState.BelowTheFold ||
    isRefreshAsked ||
    isFirstCardDrawn(feed.order, blankCards);
  useEffect(() => {
    if (hasFigures) noteFirstFigures();
  }, [hasFigures]);

  const isPullShown = isRefreshAsked && isInFront;
  const { onRefreshAsked } = feed;
  // Stays the same element while no row has changed, as what is known of the cards changes more
  // often.
  const pageList = useMemo(
    () => (
      <RivuzeScrollingPageList
        ref={list}
        testID="home-page"
        header={header}
        listData={rows}
        containerStyle={styles.behindHeader}
        refreshControl={
          <FeedRefreshControl loading={isPullShown} additionalReloadCallbacks={onRefreshAsked} />
        }
        // The header shows a sync, in place of the battery.
        shouldRenderSyncSpinner={false}
        overrideListProps={{
          style: styles.behindCards,
          contentContainerStyle: styles.end,
          viewabilityConfig: DEFAULT_IMPRESSION_CONFIG,
          onViewableItemsChanged,
          onScroll,
          // Cards below the screen, and their pictures, are drawn after the first figures.
          drawDistance: hasFigures ? DRAW_DISTANCE : 0,
          // Each row has its own type: guessing by the low title, tiles and blank cards, the list
          // would draw all cards at once.
          getItemType: ({ key }) => key,
          maintainVisibleContentPosition: { disabled: !isAnchored },
          // Without this, a phone would move all cards into another native view whenever `disabled`
          // changes, and a screen reader could lose its place. At the top it only holds the header.
          overrideProps: { maintainVisibleContentPosition: { minIndexForVisible: 0 } },
        }}
      />
    ),
    [rows, isPullShown, onRefreshAsked, onViewableItemsChanged, onScroll, hasFigures, isAnchored],
  );

  return (
    <CardWatchContext value={watch}>
      {pageList}
      {waitingKeys.length > 0 && !isAnyWaitingDrawn && (
        <CardsOutOfSight keys={waitingKeys} cards={cards} />
      )}
      <UpdatesPill visible={pill.isShown} disabled={pill.isPressed} onPress={pill.onPress} />
      {bluetoothPermissions}
    </CardWatchContext>
  );
}

/** The feed: what the manager's domains and the server have to say today. */
export function HomePage({ manager }: HomePageProps) {
  return (
    <CohortixConfigProvider>
      <CardsImpressionContextProvider>
        <FeedMetadataContextProvider>
          <FeedList manager={manager} />
        </FeedMetadataContextProvider>
      </CardsImpressionContextProvider>
    </CohortixConfigProvider>
  );
}

const styles = StyleSheet.create({
  behindHeader: { backgroundColor: rivuzeColorsV2.coreWhite },
  end: { paddingBottom: UPDATES_BAR_HEIGHT },
  behindCards: { backgroundColor: rivuzeColorsV2.alternateBackground },
});

import type { ComponentProps, ReactNode } from 'react';

import { useNetworkStatus } from '#platform/utilities';
import type { ContentCardData } from '#programs/base';
import { useCardImpressions } from '#programs/cards';
import {
  RivuzeFullPageErrorMessage,
  RivuzeRefreshControl,
  RivuzeScrollingPageList,
  type ScrollingPageListItem,
} from '#ui/pages';

type ListSettings = ComponentProps<typeof RivuzeScrollingPageList>['overrideListProps'];

interface BaseScrollingPageListProps {
  header: ReactNode;
  data: readonly ScrollingPageListItem[];
  loading?: boolean;
  /** Shows that another page is loading, below the last entry. */
  loadingMore?: boolean;
  onRefresh?: () => void;
  onEndReached?: () => void;
  /**
   * Loads again when there is a network. With this function, the page shows only its header while
   * offline.
   */
  onErrorReconnect?: () => void;
  /**
   * Called for each card that comes into view. `isFirstView` is true once while the page is open.
   */
  logContentInView?: (
    card: ContentCardData,
    isFirstView: boolean,
    index: number,
    lastIndex: number,
  ) => void;
  iOSTabAnimationOffset?: number;
  /** Settings that override the page's own. */
  overrideListProps?: ListSettings;
  testID?: string;
}

const cardOf = ({ data }: { data?: { cardData?: ContentCardData } }) => data?.cardData;

const toOfflineEntry = (onPressTryAgain: () => void): ScrollingPageListItem => ({
  key: 'offline',
  component: RivuzeFullPageErrorMessage,
  data: { onPressTryAgain },
});

/** A page of the programs with many entries. */
export function BaseScrollingPageList(props: BaseScrollingPageListProps) {
  const { header, data, loading = false, onRefresh, onErrorReconnect } = props;
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const impressions = useCardImpressions(cardOf, (card, isFirstView, index) =>
    props.logContentInView?.(card, isFirstView, index, data.length - 1),
  );

  return (
    <RivuzeScrollingPageList
      testID={props.testID}
      header={header}
      listData={isOffline && onErrorReconnect ? [toOfflineEntry(onErrorReconnect)] : data}
      bottomLoading={props.loadingMore}
      iOSTabAnimationOffset={props.iOSTabAnimationOffset}
      shouldRenderSyncSpinner={false}
      refreshControl={
        onRefresh && <RivuzeRefreshControl refreshing={loading} onRefresh={onRefresh} />
      }
      overrideListProps={{
        onEndReached: props.onEndReached,
        ...impressions,
        ...props.overrideListProps,
      }}
    />
  );
}

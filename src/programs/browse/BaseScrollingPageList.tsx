import { useLayoutEffect, useRef, useState, type ComponentProps, type ReactNode } from 'react';
import type { ViewToken } from 'react-native';

import { useNetworkStatus } from '#platform/utilities';
import type { ContentCardData } from '#programs/base';
import { ConnectivityCheckWrapper } from '#programs/page-parts';
import {
  RivuzeRefreshControl,
  RivuzeScrollingPageList,
  type ScrollingPageListItem,
} from '#ui/pages';

type ListSettings = ComponentProps<typeof RivuzeScrollingPageList>['overrideListProps'];

interface BaseScrollingPageListProps {
  header: ReactNode;
  data: readonly ScrollingPageListItem[];
  loading?: boolean;
  /** For a further page, under the last entry. */
  loadingMore?: boolean;
  onRefresh?: () => void;
  onEndReached?: () => void;
  /** For a page that shows nothing without a connection. The header stays, with its way back. */
  onErrorReconnect?: () => void;
  /** Hears of each card that comes into view. `isFirstView` once, as long as the page is open. */
  logContentInView?: (
    card: ContentCardData,
    isFirstView: boolean,
    index: number,
    lastIndex: number,
  ) => void;
  /** They win over the page's own. */
  overrideListProps?: ListSettings;
  testID?: string;
}

/** When an entry counts as seen. */
const DEFAULT_IMPRESSION_CONFIG = { itemVisiblePercentThreshold: 90, minimumViewTime: 500 };

type Seen = Pick<ViewToken<ScrollingPageListItem>, 'item' | 'index' | 'isViewable'>;

const cardOf = ({ data }: { data?: { cardData?: ContentCardData } }) => data?.cardData;

/** The list keeps the first handler that it gets. */
function useImpressions(props: BaseScrollingPageListProps) {
  const newest = useRef(props);
  useLayoutEffect(() => {
    newest.current = props;
  });

  const [handler] = useState(() => {
    const seen = new Set<string>();
    return ({ changed }: { changed: Seen[] }) => {
      const { data, logContentInView } = newest.current;
      for (const { item, index, isViewable } of changed) {
        const card = isViewable ? cardOf(item) : undefined;
        if (!card?.contentId) continue;
        logContentInView?.(card, !seen.has(card.contentId), index ?? 0, data.length - 1);
        seen.add(card.contentId);
      }
    };
  });
  return handler;
}

/** A page of the programs with many entries. */
export function BaseScrollingPageList(props: BaseScrollingPageListProps) {
  const { header, data, loading = false, onRefresh, onErrorReconnect } = props;
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const see = useImpressions(props);

  return (
    <RivuzeScrollingPageList
      testID={props.testID}
      header={
        <>
          {header}
          {onErrorReconnect && (
            <ConnectivityCheckWrapper onReconnect={onErrorReconnect}>
              {null}
            </ConnectivityCheckWrapper>
          )}
        </>
      }
      listData={isOffline && onErrorReconnect ? [] : data}
      bottomLoading={props.loadingMore}
      shouldRenderSyncSpinner={false}
      refreshControl={
        onRefresh && <RivuzeRefreshControl refreshing={loading} onRefresh={onRefresh} />
      }
      overrideListProps={{
        onEndReached: props.onEndReached,
        viewabilityConfig: DEFAULT_IMPRESSION_CONFIG,
        onViewableItemsChanged: see,
        ...props.overrideListProps,
      }}
    />
  );
}

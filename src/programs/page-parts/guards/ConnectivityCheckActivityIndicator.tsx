import type { ReactNode } from 'react';

import { useNetworkStatus } from '#platform/utilities';
import { useWaitsForPage } from '#programs/base';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeFullPageErrorMessage } from '#ui/pages';

import { ContentBars } from './ContentBars';

interface IndicatorProps {
  onTryAgain: () => void;
  /** The load has failed, also with a connection. */
  hasFailed?: boolean;
  /** "Small" stands in a part of a page. */
  size?: 'Normal' | 'Small';
  /** Stands there while the page tells of the failure. */
  children?: ReactNode;
}

/** In place of content that is on its way. */
export function ConnectivityCheckActivityIndicator({
  onTryAgain,
  hasFailed = false,
  size,
  children,
}: IndicatorProps) {
  const isToldByPage = useWaitsForPage(hasFailed, onTryAgain);
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  if (!isOffline && !hasFailed) {
    return size === 'Small' ? <RivuzeActivityIndicator /> : <ContentBars />;
  }
  if (isToldByPage) return children;
  return <RivuzeFullPageErrorMessage pageSizeType={size} onPressTryAgain={onTryAgain} />;
}

import type { PropsWithChildren } from 'react';

import { useNetworkStatus } from '#platform/utilities';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeFullPageErrorMessage } from '#ui/pages';

import { ContentBars } from './ContentBars';

interface GuardProps {
  onTryAgain: () => void;
}

/** As far as is known. */
const useIsOnline = () => useNetworkStatus()?.isInternetReachable !== false;

/** Without a connection, a message stands in the place of what needs one. */
export function ConnectivityCheckWrapper({ onTryAgain, children }: PropsWithChildren<GuardProps>) {
  if (useIsOnline()) return children;
  return <RivuzeFullPageErrorMessage onPressTryAgain={onTryAgain} />;
}

interface IndicatorProps extends GuardProps {
  /** The load has failed, also with a connection. */
  hasFailed?: boolean;
  /** "Small" stands in a part of a page. */
  size?: 'Normal' | 'Small';
}

/** In place of content that is on its way. */
export function ConnectivityCheckActivityIndicator({
  onTryAgain,
  hasFailed,
  size,
}: IndicatorProps) {
  if (useIsOnline() && !hasFailed) {
    return size === 'Small' ? <RivuzeActivityIndicator /> : <ContentBars />;
  }
  return <RivuzeFullPageErrorMessage pageSizeType={size} onPressTryAgain={onTryAgain} />;
}

import { useNetworkStatus } from '#platform/utilities';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeFullPageErrorMessage } from '#ui/pages';

import { ContentBars } from './ContentBars';

interface IndicatorProps {
  onTryAgain: () => void;
  /** Whether the load has failed even though there was a network. */
  hasFailed?: boolean;
  /** "Small" is for a part of a page. */
  size?: 'Normal' | 'Small';
}

/** Shows that content is loading, or why it can't. */
export function ConnectivityCheckActivityIndicator({
  onTryAgain,
  hasFailed,
  size,
}: IndicatorProps) {
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  if (!isOffline && !hasFailed) {
    return size === 'Small' ? <RivuzeActivityIndicator /> : <ContentBars />;
  }
  return <RivuzeFullPageErrorMessage pageSizeType={size} onPressTryAgain={onTryAgain} />;
}

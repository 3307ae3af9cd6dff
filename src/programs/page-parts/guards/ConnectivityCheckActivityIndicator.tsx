import { useNetworkStatus } from '#platform/utilities';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeFullPageErrorMessage } from '#ui/pages';

import { ContentBars } from './ContentBars';

interface IndicatorProps {
  onTryAgain: () => void;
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
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  if (!isOffline && !hasFailed) {
    return size === 'Small' ? <RivuzeActivityIndicator /> : <ContentBars />;
  }
  return <RivuzeFullPageErrorMessage pageSizeType={size} onPressTryAgain={onTryAgain} />;
}

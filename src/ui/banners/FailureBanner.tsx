import { useNetworkStatus } from '#platform/utilities';
import { commonStrings } from '#ui/strings';
import { useTellsNoInternet } from '#ui/toasts';

import { RivuzeBanner } from './RivuzeBanner';

interface FailureBannerProps {
  bannerID: string;
  /** The text for a failure. A missing network has its own. */
  text: string;
  onTryAgain: () => void;
}

/** A banner above a page's content, for parts that couldn't be loaded. */
export function FailureBanner({ bannerID, text, onTryAgain }: FailureBannerProps) {
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  useTellsNoInternet(isOffline);

  return (
    <RivuzeBanner
      bannerID={bannerID}
      bodyText={isOffline ? commonStrings.getString('no_internet_connection') : text}
      actionText1={commonStrings.getString('try_again')}
      onBannerPress={onTryAgain}
    />
  );
}

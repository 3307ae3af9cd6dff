import { useNetworkStatus } from '#platform/utilities';
import { commonStrings } from '#ui/strings';
import { useTellsNoInternet } from '#ui/toasts';

import { RivuzeBanner } from './RivuzeBanner';

interface FailureBannerProps {
  bannerID: string;
  /** A missing network is told in its own words. */
  text: string;
  onTryAgain: () => void;
}

/** Above what a page still shows, for what it couldn't load. */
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

import { useEffect, useRef, type PropsWithChildren } from 'react';

import { useNetworkStatus } from '#platform/utilities';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeFullPageErrorMessage } from '#ui/pages';

import { ContentBars } from './ContentBars';

interface GuardProps {
  /** Loads again: when the connection is back, and when the person asks for it. */
  onReconnect: () => void;
}

/** Whether the phone is online, as far as is known. */
function useConnection(onReconnect: () => void): boolean {
  const isOnline = useNetworkStatus()?.isInternetReachable !== false;
  const wasOnline = useRef(isOnline);
  useEffect(() => {
    if (isOnline && !wasOnline.current) onReconnect();
    wasOnline.current = isOnline;
  }, [isOnline, onReconnect]);
  return isOnline;
}

/** Without a connection, a message stands in the place of what needs one. */
export function ConnectivityCheckWrapper({ onReconnect, children }: PropsWithChildren<GuardProps>) {
  if (useConnection(onReconnect)) return children;
  return (
    <RivuzeFullPageErrorMessage networkErrorType="ConnectionError" onPressTryAgain={onReconnect} />
  );
}

interface IndicatorProps extends GuardProps {
  /** The load has failed, also with a connection. */
  hasFailed?: boolean;
  /** "Small" stands in a part of a page. */
  size?: 'Normal' | 'Small';
}

/** In place of content that is on its way. */
export function ConnectivityCheckActivityIndicator({
  onReconnect,
  hasFailed,
  size,
}: IndicatorProps) {
  const isOnline = useConnection(onReconnect);
  if (isOnline && !hasFailed) {
    return size === 'Small' ? <RivuzeActivityIndicator /> : <ContentBars />;
  }
  return (
    <RivuzeFullPageErrorMessage
      networkErrorType={isOnline ? 'GenericError' : 'ConnectionError'}
      pageSizeType={size}
      onPressTryAgain={onReconnect}
    />
  );
}

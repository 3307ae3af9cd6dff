import { useEffect, useRef, type ReactNode } from 'react';

import { useAsyncLoader } from '#platform/loading';

import { ConnectivityCheckActivityIndicator } from '../guards/ConnectivityCheckActivityIndicator';
import { createLoadLatencyTracker, type LoadLatencyTracker } from './createLoadLatencyTracker';

interface LoadedContentProps<Content> {
  /** The same function for the same content. */
  load: () => Promise<Content>;
  /** Under which the time until it's there is recorded. */
  metricName: string;
  /** It stays when the network is lost: somebody may be cooking, or in the middle of a workout. */
  children: (content: Content, reload: () => void) => ReactNode;
}

/** A page's content, and what stands in its place until it's there. */
export function LoadedContent<Content>({
  load,
  metricName,
  children,
}: LoadedContentProps<Content>) {
  const { status, value, reload } = useAsyncLoader(load);
  const isShown = status === 'success';

  const tracker = useRef<LoadLatencyTracker>(undefined);
  useEffect(() => {
    tracker.current = createLoadLatencyTracker({ metricName });
    return tracker.current.stop;
  }, [metricName]);
  useEffect(() => {
    if (isShown) tracker.current?.recordLatency();
  }, [isShown]);

  if (status === 'success') return children(value, reload);
  return <ConnectivityCheckActivityIndicator hasFailed={status === 'error'} onTryAgain={reload} />;
}

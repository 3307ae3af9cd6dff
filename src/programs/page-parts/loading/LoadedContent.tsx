import { useEffect, useRef, type ReactNode } from 'react';

import { useAsyncLoader } from '#platform/loading';

import { ConnectivityCheckActivityIndicator } from '../guards/ConnectivityCheckActivityIndicator';
import { createLoadLatencyTracker, type LoadLatencyTracker } from './createLoadLatencyTracker';
import { KnownContent } from './KnownContent';

interface LoadedContentProps<Content> {
  /** The same function for the same content. */
  load: () => Promise<Content>;
  /** The last answer: it shows until there is a newer one. */
  known?: Content;
  /** Under which the time until it's there is recorded. */
  metricName: string;
  /** It stays when the network is lost: somebody may be cooking, or in the middle of a workout. */
  children: (content: Content, reload: () => void) => ReactNode;
}

/** A page's content, and what stands in its place until it's there. */
export function LoadedContent<Content>({
  load,
  known,
  metricName,
  children,
}: LoadedContentProps<Content>) {
  const { status, value, reload, reloadWithoutSpinner } = useAsyncLoader(load, known);
  const isShown = value !== undefined;

  const tracker = useRef<LoadLatencyTracker>(undefined);
  useEffect(() => {
    tracker.current = createLoadLatencyTracker({ metricName });
    return tracker.current.stop;
  }, [metricName]);
  useEffect(() => {
    if (isShown) tracker.current?.recordLatency();
  }, [isShown]);

  if (!isShown) {
    return (
      <ConnectivityCheckActivityIndicator hasFailed={status === 'error'} onTryAgain={reload} />
    );
  }
  return (
    <KnownContent status={status} onTryAgain={reloadWithoutSpinner}>
      {children(value, reload)}
    </KnownContent>
  );
}

import { useEffect, useRef, type ReactNode } from 'react';

import { useAsyncLoader } from '#platform/loading';

import { ConnectivityCheckActivityIndicator } from '../guards/ConnectivityCheckActivityIndicator';
import { createLoadLatencyTracker, type LoadLatencyTracker } from './createLoadLatencyTracker';
import { KnownContent } from './KnownContent';

interface LoadedContentProps<Content> {
  /** Loads the content. This must be the same function for the same content. */
  load: () => Promise<Content>;
  /** The last answer, which shows until there is a newer one. */
  known?: Content;
  /** The metric for the time until the content is there. */
  metricName: string;
  /**
   * Draws the content. It stays if the network is lost, as the person may be cooking or in the
   * middle of a workout.
   */
  children: (content: Content, reload: () => void) => ReactNode;
}

/** Shows a page's content, or a placeholder until it has loaded. */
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

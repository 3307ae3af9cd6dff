import type { ListenerName } from '#home/contract';
import { isTimeBetweenAppStateChange, monotonicNow, toError } from '#platform/utilities';

import { homePageLogEvent } from '../telemetry/analytics';
import { homePageLog as log } from '../telemetry/logs';
import { homePageMetrics } from '../telemetry/recorders';

export function reportForcedRefresh(listenerName: ListenerName, origin: string): void {
  log.info(
    '[PresentableDataManager] Forced refresh while another refresh is ongoing ' +
      `(listenerName: ${listenerName}, origin: ${origin})`,
  );
  const isFeed = listenerName === 'homePageUpdateListener';
  homePageMetrics.recordCounter(isFeed ? 'FeedRefreshForced' : 'HubRefreshForced', 'Count');
}

/** Runs the flow of a refresh, and logs and counts its start, failure and end. It never rejects. */
export async function reportRefresh(
  listenerName: ListenerName,
  origin: string,
  flow: () => Promise<void>,
): Promise<void> {
  const subject = `listenerName: ${listenerName}, origin: ${origin}`;
  const start = monotonicNow();
  void homePageLogEvent('home_page_refresh', { type: origin, listener: listenerName });
  homePageMetrics.recordCounter('HomePageRefreshCount', 'Count');
  log.info(`[PresentableDataManager] Refresh (${subject})`);

  try {
    await flow();
  } catch (error) {
    log.error(
      `Error when processing ${listenerName} manifests messages. Origin: ${origin} - ` +
        `error:${toError(error).message}}`,
    );
    homePageMetrics.recordCounter('HomePageRefreshError', 'Error');
  }

  const end = monotonicNow();
  log.info(
    `[PresentableDataManager] Refresh completed (${subject}, elapsedTime: ${end - start} ms, ` +
      `wasInBackground: ${isTimeBetweenAppStateChange(start, end)})`,
  );
}

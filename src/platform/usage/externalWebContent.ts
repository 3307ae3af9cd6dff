import { ExternalWebContent, onInAppBrowserClosed } from '#native';
import { platformMetricRecorder } from '#platform/metrics';

/** Calls back each time the in-app browser is closed. Returns a function that stops this. */
export function subscribeBrowserClosedEvent(callback: () => void): () => void {
  return onInAppBrowserClosed(() => callback());
}

function openPage(url: string, onClosed?: () => void) {
  const unsubscribe = subscribeBrowserClosedEvent(() => {
    unsubscribe();
    onClosed?.();
  });
  try {
    ExternalWebContent.launchUrlWithInAppBrowser(url);
  } catch (error) {
    unsubscribe();
    throw error;
  }
}

/** Opens the address in the in-app browser. `onClosed` is called once, when this page is closed. */
export function openExternalWebContentWithMetrics(url: string, onClosed?: () => void): void {
  platformMetricRecorder.decorate('ExternalWebContent')(openPage)(url, onClosed);
}

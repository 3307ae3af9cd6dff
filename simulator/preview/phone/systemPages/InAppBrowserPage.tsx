import { simulatedPhone } from '#simulator/phone';

import { BrowsedPage } from './BrowsedPage';
import { SystemSheet } from './SystemSheet';

export function InAppBrowserPage() {
  const { appState, inAppBrowser } = simulatedPhone;
  const url = inAppBrowser.url();
  if (url === null || appState.current() === 'background') return null;

  return (
    <SystemSheet title="Browser">
      <p className="address">{url}</p>
      <BrowsedPage key={url} url={url} />
      <footer>
        <button type="button" onClick={inAppBrowser.close}>
          Close
        </button>
      </footer>
    </SystemSheet>
  );
}

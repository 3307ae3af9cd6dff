import { useEffect } from 'react';

import { NativeLinks, onIncomingLink } from '#native';
import { subscribeToNotificationLinks } from '#platform/notifications';
import { describeError } from '#platform/utilities';

import { handleOpenURL } from './handleOpenURL';
import { linkLog } from './linkMetrics';

/**
 * The phone reports the link that started the application as often as it's asked, so this is only
 * done once.
 */
let hasAskedForLaunchLink = false;

async function openLaunchLink(): Promise<void> {
  if (hasAskedForLaunchLink) return;
  hasAskedForLaunchLink = true;

  try {
    const url = await NativeLinks.getInitialURL();
    if (url) await handleOpenURL({ url });
  } catch (error) {
    linkLog.error(`Can't read the link that started the application: ${describeError(error)}`);
  }
}

/**
 * Opens links and tapped notices, beginning with the one that started the application. The root
 * component uses this.
 */
export function useIncomingLinks(): void {
  useEffect(() => {
    void openLaunchLink();
    return onIncomingLink((event) => void handleOpenURL(event));
  }, []);

  useEffect(() => subscribeToNotificationLinks((url) => void handleOpenURL({ url }, 'notice')), []);
}

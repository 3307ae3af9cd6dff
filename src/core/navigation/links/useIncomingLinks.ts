import { useEffect } from 'react';

import { NativeLinks, onIncomingLink } from '#native';
import { subscribeToNotificationLinks } from '#platform/notifications';
import { describeError } from '#platform/utilities';

import { handleOpenURL } from './handleOpenURL';
import { linkLog } from './linkMetrics';

/** The phone tells the same link for as long as the application runs. */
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

/** For the root: opens links and tapped notices, beginning with what started the application. */
export function useIncomingLinks(): void {
  useEffect(() => {
    void openLaunchLink();
    return onIncomingLink((event) => void handleOpenURL(event));
  }, []);

  useEffect(() => subscribeToNotificationLinks((url) => void handleOpenURL({ url }, 'notice')), []);
}

import { useEffect } from 'react';

import { isIOS, NativeLinks, onIncomingLink } from '#native';
import { subscribeToNotificationLinks } from '#platform/notifications';
import { describeError } from '#platform/utilities';

import { handleOpenURL } from './handleOpenURL';
import { linkLog } from './linkMetrics';

/**
 * An iPhone tells the link that started the application as often as it's asked. Android tells the one
 * of the present activity, and may mount a root for each.
 */
let hasAskedForLaunchLink = false;

async function openLaunchLink(): Promise<void> {
  if (hasAskedForLaunchLink && isIOS()) return;
  hasAskedForLaunchLink = true;

  try {
    const url = await NativeLinks.getInitialURL();
    if (url) await handleOpenURL({ url });
  } catch (error) {
    linkLog.error(`Can't read the link that started the application: ${describeError(error)}`);
  }
}

/**
 * Opens the links that arrive while the application runs. This begins with the application, and not
 * with the root component: if an iPhone has started it for the band, a link may come before anything
 * is drawn.
 */
export const followLinks = () => onIncomingLink((event) => void handleOpenURL(event));

/**
 * Opens tapped notices, and the link that has brought the root component, which uses this.
 */
export function useIncomingLinks(): void {
  useEffect(() => void openLaunchLink(), []);
  useEffect(() => subscribeToNotificationLinks((url) => void handleOpenURL({ url }, 'notice')), []);
}

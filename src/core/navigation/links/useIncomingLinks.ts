import { useEffect } from 'react';

import { NativeLinks, onIncomingLink } from '#native';
import { subscribeToNotificationLinks } from '#platform/notifications';
import { describeError } from '#platform/utilities';

import { handleOpenURL } from './handleOpenURL';
import { linkLog } from './linkMetrics';

/**
 * The last link that has brought a root. The phone reports it as often as it's asked. Android may
 * make a new root in the same process, for another link or for none.
 */
let launchLink: string | null = null;

async function openLaunchLink(): Promise<void> {
  try {
    const url = await NativeLinks.getInitialURL();
    const isNew = url !== launchLink;
    launchLink = url;
    if (url && isNew) await handleOpenURL({ url });
  } catch (error) {
    linkLog.error(`Can't read the link that started the application: ${describeError(error)}`);
  }
}

const openIncoming = (event: { url: string }) => void handleOpenURL(event);

let stopHearingEarlyLinks = () => {};

/**
 * Opens links that come ahead of the root component. An iPhone that has started the application for
 * the band only draws it when somebody looks, and the link that brings it is told as an event.
 */
export function hearEarlyLinks(): void {
  stopHearingEarlyLinks = onIncomingLink(openIncoming);
}

/**
 * Opens links and tapped notices, beginning with the one that started the application. The root
 * component uses this.
 */
export function useIncomingLinks(): void {
  useEffect(() => {
    stopHearingEarlyLinks();
    void openLaunchLink();
    return onIncomingLink(openIncoming);
  }, []);

  useEffect(() => subscribeToNotificationLinks((url) => void handleOpenURL({ url }, 'notice')), []);
}

import * as v from 'valibot';

import { NativeNotifications, onNotificationOpened } from '#native';
import { describeError } from '#platform/utilities';

import { log } from './log';

const LinkInfo = v.object({
  type: v.literal('deeplinking'),
  payload: v.object({ uri: v.string() }),
});

/**
 * Calls back with the link of each notification that is tapped. The first may be the one that
 * started the application. There can only be one subscriber, which opens the links.
 */
export function subscribeToNotificationLinks(openLink: (uri: string) => void): () => void {
  async function takeLink() {
    try {
      const info = await NativeNotifications.takeOpenedNotificationInfo?.();
      // This even happens after unsubscribing: the phone reports each tap only once, so nobody else
      // would get it.
      if (v.is(LinkInfo, info)) openLink(info.payload.uri);
      else if (info != null) log.info('The opened notice has no link.');
    } catch (error) {
      log.error(`The opened notice could not be followed: ${describeError(error)}`);
    }
  }

  const unsubscribe = onNotificationOpened(() => void takeLink());
  void takeLink();
  return unsubscribe;
}

import * as v from 'valibot';

import { NativeNotifications, onNotificationOpened } from '#native';
import { describeError } from '#platform/utilities';

import { log } from './log';

const LinkInfo = v.object({
  type: v.literal('deeplinking'),
  payload: v.object({ uri: v.string() }),
});

/**
 * Tells of the link of each notice that is tapped, once, beginning with one that was tapped before:
 * that is the one that started the application. Meant for one subscriber, which opens the links.
 */
export function subscribeToNotificationLinks(openLink: (uri: string) => void): () => void {
  async function takeLink() {
    try {
      const info = await NativeNotifications.takeOpenedNotificationInfo?.();
      // Also after unsubscribing: the phone has given the tap away, and nobody else will get it.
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

import { onAppStateChange } from '#native';
import { LogoutListener, subscribeToPersonChange } from '#platform/authentication';
import {
  createLogger,
  createPersistentWork,
  describeError,
  isAppActive,
  onInternetReachable,
} from '#platform/utilities';

const log = createLogger('Outbox');

interface Sender {
  /** Sends a round now. Never rejects. */
  send: () => Promise<void>;
  /** Sends a round now, and at each new opportunity. This can't be stopped. */
  keepSending: () => void;
}

/**
 * Decides when an outbox is sent, for all domains. As long as a round fails, or leaves items that
 * should be tried again, the next one follows at the pace of `askAgainLater`, because no event
 * tells when a service works again. A sign-out also begins with a round. `sendRound` has to answer
 * like the outbox's `send`.
 */
export function createSender(what: string, sendRound: () => Promise<{ waiting: number }>): Sender {
  const send = createPersistentWork(async () => {
    try {
      return (await sendRound()).waiting === 0;
    } catch (error) {
      log.warn(`${what} wait: ${describeError(error)}`);
      return false;
    }
  });
  LogoutListener.registerLastRound(send);
  const sendNow = () => void send();

  return {
    send,
    keepSending() {
      sendNow();
      subscribeToPersonChange(sendNow);
      onInternetReachable(sendNow);
      // The service may have had a problem, while the network was fine.
      onAppStateChange(() => isAppActive() && sendNow());
    },
  };
}

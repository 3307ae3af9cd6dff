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
  /** A round now. Never rejects. */
  send: () => Promise<void>;
  /** A round now, and at each new chance. For the life of the application. */
  keepSending: () => void;
}

/**
 * When an outbox is sent, whichever domain it belongs to. As long as a round fails, or leaves
 * something for which another one is worthwhile, the next follows at the pace of `askAgainLater`:
 * nobody tells when a service is well again. A sign-out begins with one, too. `sendRound` answers what
 * the outbox's `send` does.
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
      // The service may have been ill, while the network stayed.
      onAppStateChange(() => isAppActive() && sendNow());
    },
  };
}

import { onAppStateChange } from '#native';
import { LogoutListener, subscribeToPersonChange } from '#platform/authentication';
import {
  createLogger,
  describeError,
  isAppActive,
  isKnownToBeOffline,
  ONE_MINUTE_MS,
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
 * something for which another one soon is worthwhile, the next follows in a minute: nobody tells when
 * a service is well again. A sign-out begins with one, too. `sendRound` answers what the outbox's
 * `send` does.
 */
export function createSender(what: string, sendRound: () => Promise<{ waiting: number }>): Sender {
  let underWay = 0;
  let nextTry: ReturnType<typeof setTimeout> | undefined;

  async function isDone(): Promise<boolean> {
    try {
      return (await sendRound()).waiting === 0;
    } catch (error) {
      log.warn(`${what} wait: ${describeError(error)}`);
      return false;
    }
  }

  function tryAgainLater(): void {
    clearTimeout(nextTry);
    nextTry = setTimeout(() => void tryAgain(), ONE_MINUTE_MS);
  }

  async function tryAgain(): Promise<void> {
    // A silent service is left in peace, and so is the battery.
    const isBadMoment = underWay > 0 || !isAppActive() || (await isKnownToBeOffline());
    if (isBadMoment) tryAgainLater();
    else await send();
  }

  async function send(): Promise<void> {
    clearTimeout(nextTry);
    underWay += 1;
    const isOver = await isDone();
    underWay -= 1;
    if (!isOver) tryAgainLater();
  }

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

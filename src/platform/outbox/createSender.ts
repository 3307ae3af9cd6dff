import { onAppStateChange } from '#native';
import { subscribeToPersonChange } from '#platform/authentication';
import {
  createLogger,
  describeError,
  isAppActive,
  createSerialQueue,
  isKnownToBeOffline,
  ONE_MINUTE_MS,
  onInternetReachable,
} from '#platform/utilities';

const log = createLogger('Outbox');

interface Sender {
  /** A round now. Who calls while one runs shares the next. Never rejects. */
  send: () => Promise<void>;
  /** A round now, and at each new chance. For the life of the application. */
  keepSending: () => void;
}

/**
 * When an outbox is sent, whichever domain it belongs to. As long as a round fails, or leaves
 * something for which another one soon is worthwhile, the next follows in a minute: nobody tells when
 * a service is well again. Only who has the application open pays for that with their battery.
 * `sendRound` answers what the outbox's `send` does.
 */
export function createSender(what: string, sendRound: () => Promise<{ waiting: number }>): Sender {
  const inTurn = createSerialQueue();
  let nextRound: Promise<void> | undefined;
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
    if (!isAppActive() || (await isKnownToBeOffline())) tryAgainLater();
    else await send();
  }

  function send(): Promise<void> {
    nextRound ??= inTurn(async () => {
      nextRound = undefined;
      clearTimeout(nextTry);
      if (!(await isDone())) tryAgainLater();
    });
    return nextRound;
  }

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

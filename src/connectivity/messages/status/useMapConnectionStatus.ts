// The band reads texts over Bluetooth's Message Access Profile (MAP), once the phone allows it.

import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { getBooleanState, type Accessory } from '#connectivity/accessory';
import { isIOS } from '#native';
import {
  createLogger,
  describeError,
  RivuzePersistentStorage,
  useAppState,
  useInterval,
} from '#platform/utilities';

const REFRESH_MAP_STATUS_DELAY_MS = 2000;
const REFRESH_MAP_STATUS_LENGTH_MS = 10_000;
const FORCED_INSTRUCTIONS_KEY = 'ConnectivityTextMessagesSettingForceShownInstructions';

const log = createLogger('MapConnectionStatus');

/**
 * Whether the band can read messages. "Unknown" means that it hasn't answered, as only the band can
 * tell.
 */
type MapConnectionStatus = 'Loading' | 'Connected' | 'Disconnected' | 'Unknown';

async function mustShowInstructions(): Promise<boolean> {
  return isIOS() && (await RivuzePersistentStorage.getItem(FORCED_INSTRUCTIONS_KEY)) !== 'true';
}

/**
 * Asks the band when the page opens and at each return to the application, and then repeatedly for
 * a while.
 */
export function useMapConnectionStatus(accessory: Accessory): MapConnectionStatus {
  const [status, setStatus] = useState<MapConnectionStatus>('Loading');
  const isLoading = status === 'Loading';
  const isActive = useAppState() === 'active';

  const hasDenied = useRef(false);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  async function take(isConnected: boolean, startsPolling: boolean) {
    const isFirstTime = await mustShowInstructions();
    // If the page has closed, nobody has seen the instructions, so they must not count as shown.
    if (!isOpen.current) return;

    if (isFirstTime) {
      log.info('Enabling instructions to be shown immediately for the first time');
      setStatus('Disconnected');
      await RivuzePersistentStorage.setItem(FORCED_INSTRUCTIONS_KEY, 'true');
      return;
    }

    log.info(`mapStatus is ${isConnected}`);
    hasDenied.current = !isConnected;
    if (isConnected) {
      log.info('Stop polling, because MAP is connected');
      setStatus('Connected');
    } else if (startsPolling) {
      log.info('Start polling since MAP not connected');
      setStatus('Loading');
    }
  }

  function check({ startsPolling }: { startsPolling: boolean }) {
    getBooleanState(accessory, 'MessageAccessProfileConnected')
      .then((isConnected) => take(isConnected, startsPolling))
      .catch((error: unknown) =>
        log.error(`Exception when querying MAP status: ${describeError(error)}`),
      );
  }

  const checkOnActivation = useEffectEvent(() => {
    log.info('Polling once since active');
    check({ startsPolling: true });
  });
  useEffect(() => {
    if (isActive) checkOnActivation();
  }, [isActive]);

  useInterval(
    () => check({ startsPolling: false }),
    isLoading ? REFRESH_MAP_STATUS_DELAY_MS : null,
  );

  useEffect(() => {
    if (!isLoading) return undefined;

    const timer = setTimeout(() => {
      log.info('Stop polling since timed out');
      setStatus(hasDenied.current ? 'Disconnected' : 'Unknown');
    }, REFRESH_MAP_STATUS_LENGTH_MS);
    return () => clearTimeout(timer);
  }, [isLoading]);

  return status;
}

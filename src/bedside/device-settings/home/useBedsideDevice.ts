import { useEffect, useReducer, useState } from 'react';

import { useAlarmsRegistration } from '#bedside/alarms';
import { TAG } from '#bedside/device';
import { createLogger, describeError } from '#platform/utilities';

import { findDevice, loadDevice, refreshDevice, type BedsideDevice } from './loadDevice';

const log = createLogger(TAG);

type Loaded =
  | { step: 'loading' | 'unreadable' | 'noDevice'; device?: undefined }
  /** Something of an incomplete one couldn't be read. */
  | { step: 'loading' | 'incomplete' | 'ready'; device: BedsideDevice };

/** The bedside device whose settings are shown, with all that they show of it. */
export function useBedsideDevice() {
  const registration = useAlarmsRegistration();
  const [loaded, setLoaded] = useState<Loaded>({ step: 'loading' });
  const [attempt, startOver] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    let isWanted = true;
    const show = (next: Loaded) => {
      if (isWanted) setLoaded(next);
    };

    async function load() {
      const record = await findDevice();
      if (!record) {
        log.error('No device found');
        return show({ step: 'noDevice' });
      }

      let device: BedsideDevice = record;
      try {
        await loadDevice(registration, record, (detailed) => (device = detailed));
      } catch (error) {
        log.error(`The device's settings are incomplete: ${describeError(error)}`);
        return show({ step: 'incomplete', device });
      }
      log.info('Initialisation of settings completed');
      show({ step: 'ready', device });

      const fresh = await refreshDevice(record);
      if (fresh) show({ step: 'ready', device: fresh });
    }

    load().catch((error: unknown) => {
      log.error(`The account's devices can't be read: ${describeError(error)}`);
      show({ step: 'unreadable' });
    });
    return () => {
      isWanted = false;
    };
  }, [registration, attempt]);

  return {
    ...loaded,
    tryAgain() {
      setLoaded({ step: 'loading' });
      startOver();
    },
    /** Shows what is known of the device. */
    goOn: () => loaded.device && setLoaded({ step: 'ready', device: loaded.device }),
  };
}

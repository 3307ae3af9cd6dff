// Stores JSON in the key-value store. Failures are logged and counted, and never thrown.

import * as v from 'valibot';

import type { MetricRecorder } from '#platform/metrics';
import { RivuzePersistentStorage, toError } from '#platform/utilities';

import { homePageLog, slotWidgetsLog } from '../telemetry/logs';
import { homePageMetrics, metricsRecorder } from '../telemetry/recorders';

const HOME_PREFIX = '[StowageUtils]';

type Outcome = 'Success' | 'Error' | 'NothingStored';

function count(metrics: MetricRecorder, method: string, outcome: Outcome): void {
  metrics.recordCounter(method, 'Error', Number(outcome === 'Error'));
  metrics.recordCounter(method, 'Success', Number(outcome === 'Success'));
}

function createReader(prefix: string, log: typeof homePageLog, metrics: MetricRecorder) {
  return async <Value>(
    key: string,
    method: string,
    schema: v.GenericSchema<unknown, Value>,
  ): Promise<Value | null | undefined> => {
    try {
      const text = await RivuzePersistentStorage.getItem(key);
      if (text === null) {
        count(metrics, method, 'NothingStored');
        return null;
      }

      const value = v.parse(schema, JSON.parse(text));
      log.info(`${prefix} read from cache (${text.length} characters)`);
      count(metrics, method, 'Success');
      return value;
    } catch (error) {
      log.error(`${prefix} Error reading from cache (${toError(error).message})`);
      count(metrics, method, 'Error');
      return undefined;
    }
  };
}

/** Gives what the key holds: null if it is empty, undefined if it can't be read or understood. */
export const readCacheFromAsyncStorage = createReader(HOME_PREFIX, homePageLog, homePageMetrics);

/** Reads a key in the same way, but is logged and counted with the server's widgets. */
export const readSlotWidgetCache = createReader('[AsyncUtils]', slotWidgetsLog, metricsRecorder);

export async function writeCacheToAsyncStorage(
  key: string,
  method: string,
  text: string,
): Promise<void> {
  try {
    await RivuzePersistentStorage.setItem(key, text);
    homePageLog.info(`${HOME_PREFIX} ${method} written to cache (${text.length} characters)`);
    count(homePageMetrics, method, 'Success');
  } catch (error) {
    const { message } = toError(error);
    homePageLog.error(`${HOME_PREFIX} Error updating ${method} to cache (${message})`);
    count(homePageMetrics, method, 'Error');
  }
}

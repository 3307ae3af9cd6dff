import { DateTime } from 'luxon';

import type { MetricRecorder } from '#platform/metrics';
import { RivuzePersistentStorage, type Logger } from '#platform/utilities';

/** When the band last gave its records. The next sync can change any period since. */
export function createLastSyncDate(domain: string, metrics: MetricRecorder, log: Logger) {
  const key = `${domain}DataLastSyncDate`;

  return {
    /** Null also for what is no date. A failing storage rejects. */
    async read(): Promise<DateTime | null> {
      metrics.startLatencyTimer(`getLast${domain}DataDate`);
      const text = await RivuzePersistentStorage.getItem(key);
      metrics.stopTimerAndRecordLatency(`getLast${domain}DataDate`);

      const date = DateTime.fromISO(text ?? '');
      if (!date.isValid) return null;
      log.info(`Last ${domain}Data sync time stored is ${text}`);
      return date;
    },

    async write(date: DateTime<true>): Promise<void> {
      metrics.startLatencyTimer(`setLast${domain}DataDate`);
      log.info(`Saving last ${domain}Data sync time as ${date.toISO()}`);
      await RivuzePersistentStorage.setItem(key, date.toISO());
      metrics.stopTimerAndRecordLatency(`setLast${domain}DataDate`);
    },

    forget: (): Promise<void> => RivuzePersistentStorage.removeItem(key),
  };
}

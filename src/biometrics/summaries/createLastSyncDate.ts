import { DateTime } from 'luxon';
import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import type { MetricRecorder } from '#platform/metrics';
import type { Logger } from '#platform/utilities';

/**
 * Keeps the time at which the band last gave the person's records. The next sync can change any
 * period since then.
 */
export function createLastSyncDate(domain: string, metrics: MetricRecorder, log: Logger) {
  const record = createPersonRecord(`${domain}DataLastSyncDate`, v.nullable(v.string()));

  return {
    /** Reads the date of the last sync. Null if it's missing or can't be read. */
    async read(): Promise<DateTime | null> {
      metrics.startLatencyTimer(`getLast${domain}DataDate`);
      const text = await record.read();
      metrics.stopTimerAndRecordLatency(`getLast${domain}DataDate`);

      const date = DateTime.fromISO(text ?? '');
      if (!date.isValid) return null;
      log.info(`Last ${domain}Data sync time stored is ${text}`);
      return date;
    },

    async write(date: DateTime<true>): Promise<void> {
      metrics.startLatencyTimer(`setLast${domain}DataDate`);
      log.info(`Saving last ${domain}Data sync time as ${date.toISO()}`);
      await record.write(date.toISO());
      metrics.stopTimerAndRecordLatency(`setLast${domain}DataDate`);
    },

    forget: () => record.write(null),
  };
}

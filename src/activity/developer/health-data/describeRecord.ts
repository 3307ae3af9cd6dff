/*
 * Turns a health record into a title with its start time and a few lines of text. The type name
 * picks the fields, and a type without a case gets a single line that names it, and no title.
 */
import { DateTime } from 'luxon';

import type { HealthRecord } from './queries';

function listFields(record: HealthRecord): string[] | undefined {
  const start = `Start Time: ${record.startTime}`;
  const end = `End Time: ${record.endTime}`;

  switch (record.__typename) {
    case 'ConcreteQuantityRecord':
      return [`${record.amount} ${record.unit ?? ''}`, start];
    case 'DeviceSyncEvent':
      return ['DeviceSyncEvent', start, end];
    case 'SleepEvent':
      return [`New State: ${record.newState}`, `Previous State: ${record.previousState}`, start];
    case 'SleepMovementSummary':
      return [
        `Aggregate: ${record.aggregate}`,
        `Total: ${record.total}`,
        `Mean: ${record.mean}`,
        `Standard Deviation: ${record.standardDeviation}`,
        `WindowSizeSeconds: ${record.windowSizeSeconds}`,
        start,
        end,
      ];
    default:
      // Undefined marks a type without a case, which is what `describeRecord` tests for.
      return undefined;
  }
}

export function describeRecord(record: HealthRecord): { title?: string; lines: string[] } {
  const lines = listFields(record);
  if (!lines) return { lines: [`Unsupported Data Type: ${record.__typename}`] };

  // A null start becomes an empty text, for which Luxon by default gives an invalid DateTime
  // instead of throwing.
  const start = DateTime.fromISO(record.startTime ?? '');
  return { title: `${start.toFormat('D tt')} (${start.toRelative()})`, lines };
}

import { simulatedState } from '#simulator/state';

import { carryOutDeletions, whenDeleted } from './slices/dataDeletion';

export interface RecordSource {
  /** A member of `DataSourceType`. */
  type: string;
  identifier: string;
}

/** What every kind of record has. A kind's own fields are stored beside these, as they are. */
export interface NewRecord {
  /** The record's type in the schema. */
  __typename: string;
  dataSource: RecordSource;
  /** A member of `RecordType`. */
  type: string;
  /** The start as ISO 8601 text, like the end. */
  startTime: string;
  endTime: string;
  /** Tells the record from others of its source and type, in place of its start. */
  key?: string;
  [field: string]: unknown;
}

export interface StoredRecord extends NewRecord {
  id: string;
  /** How often the record was written. More than once means that it was sent again. */
  timesWritten: number;
}

/** A record is known by its source, its type and the instant of its start. */
function idOf({ dataSource, type, startTime, key }: NewRecord): string {
  return [dataSource.type, dataSource.identifier, type, key ?? Date.parse(startTime)].join('/');
}

/** Height and weight as somebody entered them at set-up, long ago. */
function measured(meters: number, kilograms: number): StoredRecord[] {
  const time = '2025-03-03T08:00:00.000Z';
  return [
    { type: 'Height', amount: meters, unit: 'Distance_Meters' },
    { type: 'Weight', amount: kilograms, unit: 'Mass_Kilograms' },
  ].map((quantity) => {
    const record = {
      __typename: 'ConcreteQuantityRecord',
      dataSource: { type: 'Rivuze', identifier: 'Unknown' },
      startTime: time,
      endTime: time,
      ...quantity,
    };
    return { ...record, id: idOf(record), timesWritten: 1 };
  });
}

const recordsByPerson = simulatedState<Record<string, readonly StoredRecord[]>>(
  'cloud.healthData.records',
  () => ({ 'person-maya': measured(1.68, 61.5), 'person-jonas': measured(1.84, 88) }),
);

function setRecords(personId: string, records: readonly StoredRecord[]) {
  recordsByPerson.update((all) => ({ ...all, [personId]: records }));
}

/** All of a person's records, or those of one type. The earliest start comes first. */
export function recordsOf(personId: string, type?: string): readonly StoredRecord[] {
  carryOutDeletions();
  const records = recordsByPerson.get()[personId] ?? [];
  return type === undefined ? records : records.filter((record) => record.type === type);
}

/** Stores records and answers them as stored. Known records are replaced. */
export function putRecords(personId: string, records: readonly NewRecord[]): StoredRecord[] {
  const byId = new Map(recordsOf(personId).map((record) => [record.id, record]));
  const written = records.map((record) => {
    const id = idOf(record);
    const stored = { ...record, id, timesWritten: (byId.get(id)?.timesWritten ?? 0) + 1 };
    byId.set(id, stored);
    return stored;
  });

  setRecords(
    personId,
    [...byId.values()].sort((a, b) => Date.parse(a.startTime) - Date.parse(b.startTime)),
  );
  return written;
}

function deleteRecords(personId: string, isMeant: (record: StoredRecord) => boolean): void {
  setRecords(
    personId,
    recordsOf(personId).filter((record) => !isMeant(record)),
  );
}

const deleteTypes = (isMeant: (type: string) => boolean) => (personId: string, before: number) =>
  deleteRecords(
    personId,
    ({ type, startTime }) => isMeant(type) && Date.parse(startTime) <= before,
  );

whenDeleted(
  'VBC_SCANS',
  deleteTypes((type) => type === 'VisualBodyComposition'),
);
whenDeleted(
  'VBM_SESSIONS',
  deleteTypes((type) => type.startsWith('Vbm')),
);
// Height and weight are deleted with the profile.
whenDeleted(
  'ALL_DATA',
  deleteTypes((type) => type !== 'Height' && type !== 'Weight'),
);
whenDeleted(
  'ALL_DATA_AND_PROFILE',
  deleteTypes(() => true),
);

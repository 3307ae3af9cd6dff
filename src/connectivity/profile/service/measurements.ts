import { DateTime } from 'luxon';
import * as v from 'valibot';

import {
  createTemporaryMeshLineClientForPersonId,
  QueryProfileInfoForSettings,
  RecordType,
  Unit,
} from '#platform/health-data';
import { createOutbox, type OutboxItem } from '#platform/outbox';
import { filterMap } from '#platform/utilities';

import { getRivuzeDataSource } from '../getRivuzeDataSource';
import { readMeasurement, type UserProfile } from '../UserProfile';
import { MutationBatchPutQuantityRecords } from './mutations';

const FIELDS = ['height', 'weight'] as const;

const RECORD_FORMS = {
  height: { type: RecordType.Height, unit: Unit.Distance_Meters },
  weight: { type: RecordType.Weight, unit: Unit.Mass_Kilograms },
};

const Measurement = v.object({ field: v.picklist(FIELDS), amount: v.number(), time: v.string() });
type Measurement = v.InferOutput<typeof Measurement>;

/** They wait with their time, so that a second sending replaces the record of the first. */
export const measurementOutbox = createOutbox({
  name: 'profileMeasurements',
  content: Measurement,
});

/** A new value takes the place of one that still waits. The same value keeps its first time. */
export async function queueMeasurements(profile: UserProfile, personId: string): Promise<void> {
  const time = DateTime.now().toISO();
  const given = filterMap(FIELDS, (field) => {
    const amount = readMeasurement(profile, field);
    return amount === undefined ? undefined : { field, amount, time };
  });

  await measurementOutbox.update(({ items }, newItem) => {
    const isOutdated = ({ content }: OutboxItem<Measurement>) =>
      given.some(({ field, amount }) => field === content.field && amount !== content.amount);
    const kept = items.filter((item) => !isOutdated(item));
    const fresh = given.filter(({ field }) => !kept.some(({ content }) => content.field === field));
    return { items: [...kept, ...fresh.map(newItem)] };
  }, personId);
}

async function deliver({ personId, content: { field, amount, time } }: OutboxItem<Measurement>) {
  const client = createTemporaryMeshLineClientForPersonId(personId);
  const { type, unit } = RECORD_FORMS[field];

  // Callers send the whole profile each time. A value that is the latest already is no new
  // measurement, and must not be stored as today's.
  const { data } = await client.query({ query: QueryProfileInfoForSettings });
  const [latest] = data[field].edges;
  if (latest?.amount === amount && latest.unit === unit) return;

  const record = {
    dataSource: getRivuzeDataSource(),
    type,
    amount,
    unit,
    startTime: time,
    endTime: time,
  };
  await client.mutate({
    mutation: MutationBatchPutQuantityRecords,
    variables: { input: { records: [record] } },
  });
}

/** Sends what waits for the current person. What fails goes on waiting. */
export async function sendMeasurements(): Promise<void> {
  await measurementOutbox.send(deliver);
}

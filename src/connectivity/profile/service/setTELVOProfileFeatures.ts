import { DateTime } from 'luxon';

import { createPersonCheck } from '#platform/authentication';
import {
  type DataOf,
  isRefusedForGood,
  meshLineClient,
  MeshLineError,
  QueryProfileInfoForSettings,
  RecordType,
  translateGenderToSex,
  translateToGraphQlEthnicity,
  Unit,
} from '#platform/health-data';
import { createSerialQueue, guardNotNull, retry, TimeoutError } from '#platform/utilities';

import { getRivuzeDataSource } from '../getRivuzeDataSource';
import { readMeasurement, type UserProfile } from '../UserProfile';
import { MutationBatchPutQuantityRecords, MutationPutProfile } from './mutations';

type Stored = DataOf<typeof QueryProfileInfoForSettings>;

const RECORD_FORMS = {
  height: { type: RecordType.Height, unit: Unit.Distance_Meters },
  weight: { type: RecordType.Weight, unit: Unit.Mass_Kilograms },
};

const withoutGaps = (fields: object) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => guardNotNull(value)));

/** All but height and weight, by the service's names. */
function readPersonalFields(profile: UserProfile) {
  return withoutGaps({
    sex: translateGenderToSex(profile.gender),
    birthYear: profile.birthYear,
    birthMonth: profile.birthMonth,
    birthDay: profile.birthDay,
    rosselWrist: profile.deviceLocation,
    ethnicity: translateToGraphQlEthnicity(profile.ethnicity),
  });
}

async function putPersonalFields(changes: UserProfile, standIns: UserProfile, stored: Stored) {
  const changed = readPersonalFields(changes);
  if (Object.keys(changed).length === 0) return;

  const others = { ...readPersonalFields(standIns), ...withoutGaps(stored.userProfile ?? {}) };
  await meshLineClient.mutate({
    mutation: MutationPutProfile,
    variables: { profile: { ...others, ...changed } },
  });
}

async function putMeasurement(
  field: 'height' | 'weight',
  amount: number | undefined,
  stored: Stored,
) {
  const { type, unit } = RECORD_FORMS[field];
  const [latest] = stored[field].edges;
  // A value that is the latest already is no new measurement, and must not be stored as today's.
  if (!amount || (latest?.amount === amount && latest.unit === unit)) return;

  const time = DateTime.now().toISO();
  const dataSource = getRivuzeDataSource();
  const record = { dataSource, type, amount, unit, startTime: time, endTime: time };
  await meshLineClient.mutate({
    mutation: MutationBatchPutQuantityRecords,
    variables: { input: { records: [record] } },
  });
}

/** A refusal or a broken connection. Who has waited in vain isn't made to wait three times. */
const mayPass = (error: unknown) =>
  error instanceof MeshLineError &&
  error.networkError !== null &&
  !(error.networkError instanceof TimeoutError) &&
  !isRefusedForGood(error);

const inTurn = createSerialQueue();

/**
 * Changes the current person's profile in the health data service. What isn't among the changes
 * stays as the service has it at that moment; where it has nothing, `standIns` fill the gaps.
 *
 * Nothing is kept for later: what isn't stored when this rejects never will be, unless it is called
 * again. That stores nothing twice.
 */
export async function setTELVOProfileFeatures(
  changes: UserProfile,
  standIns: UserProfile = {},
): Promise<void> {
  const ensureSamePerson = createPersonCheck();
  const height = readMeasurement(changes, 'height');
  const weight = readMeasurement(changes, 'weight');

  async function store() {
    const { data: stored } = await meshLineClient.query({
      query: QueryProfileInfoForSettings,
      fetchPolicy: 'network-only',
    });
    ensureSamePerson();

    const writes = [
      putPersonalFields(changes, standIns, stored),
      putMeasurement('height', height, stored),
      putMeasurement('weight', weight, stored),
    ];
    // One that is refused stops none of the others, and the next call builds on all of them.
    await Promise.allSettled(writes);
    await Promise.all(writes);
  }
  await inTurn(() => retry(store, { retries: 2, shouldRetry: mayPass }));
}

// Tests that the phone keeps what the service refuses until it's accepted, as the band forgets its
// data after an upload.

import { beforeEach, expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { lastStatus, pass, preparePhone, startUploader, storedOf } from './uploader.fixtures';

const { band, clock, log, steps, storage } = simulatedPhone;
const { refuseWhere } = simulatedHealthData;
/**
 * The key holds the outbox's name and the person's id. If either changed, `kept()` would find
 * nothing, and the tests that expect null would pass without showing anything.
 */
const KEPT = 'outbox:refusedBandData:person-maya';
const DAY_MS = 24 * 60 * 60_000;

type Judge = NonNullable<Parameters<typeof refuseWhere>[0]>;
type Call = Parameters<Judge>[0];

/** The ids of all records except sync events, as each attempt adds one of those. */
const recordIds = () =>
  storedOf()
    .flatMap(({ id, type }) => (type === 'DeviceSyncEvent' ? [] : id))
    .sort();
/**
 * The comma ends the number: `"amount":222,` matches, but `"amount":222.5,` and `"amount":2220,`
 * don't.
 */
const hasOddPulse = ({ variables }: Call) => JSON.stringify(variables).includes('"amount":222,');
const oddPulses = () => storedOf().filter(({ amount }) => amount === 222).length;
const errors = () => log.lines({ level: 'error', tag: 'BandDataUpload' });
const kept = () => storage.get(KEPT);

let app: Awaited<ReturnType<typeof startUploader>>;
let whole: string[];

/** Lets time pass, in which the band goes on recording, and then syncs. */
async function syncAfter(ms: number) {
  clock.set(new Date(Date.now() + ms).toISOString());
  await app.sync();
}

// The first run syncs once without refusals to learn which ids a complete upload leaves. Later
// tests compare with that list, so the same records must get the same ids each time. The phone is
// then prepared anew, so that nothing of this sync counts in a test.
beforeEach(async () => {
  if (!whole) {
    preparePhone();
    await (await startUploader()).sync();
    whole = recordIds();
  }
  preparePhone();
  app = await startUploader();
});

test.each([400, 413, 422])('one wrong %d costs nothing', async (status) => {
  let answers = 0;
  // Only the second call is refused. When `sendInPieces` sends its records again, they are taken,
  // so nothing is left to keep.
  refuseWhere(() => ((answers += 1) === 2 ? status : undefined));
  await app.sync();

  expect([lastStatus(), band.batchCount(), kept()]).toEqual(['Succeeded', 0, null]);
  expect(recordIds()).toEqual(whole);
});

test.each([413, 504])(
  'calls that are too large, as %d tells, go out in smaller ones',
  async (status) => {
    // Only calls with more than 12,000 characters of variables fail, so halving the batches helps
    // as soon as the pieces are short enough.
    refuseWhere(({ variables }) =>
      JSON.stringify(variables).length > 12_000 ? status : undefined,
    );
    await app.sync();
    await syncAfter(10 * 60_000);

    expect(kept()).toBeNull();
    expect(recordIds()).toEqual(expect.arrayContaining(whole));
  },
);

/**
 * Tells whether `ensureNothingRefused` rejects. It may wait up to ten seconds for the latest
 * round, so time has to move on, a second at a step, until the promise settles.
 */
async function isFailure(traceId = String(band.traces().at(-1)?.traceId)) {
  let outcome: boolean | undefined;
  app.ensureNothingRefused(traceId).then(
    () => (outcome = false),
    () => (outcome = true),
  );
  while (outcome === undefined) await pass(1000);
  return outcome;
}

// Without a name, all calls are refused, including steps and sync events. `ensureNothingRefused`
// then goes on failing the sync that brought them. If only `PutQuantityDataPoints` is refused,
// that kind is no longer news after a day, and syncs pass again. The 500 also counts as a refusal,
// as the service still accepts other calls.
test.each([
  ['PutQuantityDataPoints', 400, 'a day'],
  ['PutQuantityDataPoints', 500, 'a day'],
  [undefined, 400, 'a week'],
])(
  'while %s is answered %d for a week, syncs fail for %s, and in the end all is there',
  async (name, status, duration) => {
    refuseWhere(({ operationName }) => (!name || operationName === name ? status : undefined));
    await app.sync();
    // The second question is about another sync, as after the removal of the band.
    expect([await isFailure(), await isFailure('a later one')]).toEqual([true, true]);
    for (let day = 0; day < 7; day += 1) await syncAfter(DAY_MS);
    expect([await isFailure(), await isFailure('a later one')]).toEqual([
      duration === 'a week',
      false,
    ]);
    expect(band.batchCount()).toBe(0);

    refuseWhere();
    app = await startUploader();
    await syncAfter(10 * 60_000);
    expect(kept()).toBeNull();
    expect(recordIds()).toEqual(expect.arrayContaining(whole));
    expect(await isFailure()).toBe(false);
  },
);

test.each([422, 500])(
  'one batch that is answered %d holds up no other, and is given up after a week',
  async (status) => {
    band.record({ minutes: 5, heartRate: 222 });
    refuseWhere((call) => (hasOddPulse(call) ? status : undefined));
    await app.sync();
    await syncAfter(DAY_MS);
    // Earlier refusals are sent again after the sync.
    await pass(30_000);
    expect(recordIds()).toEqual(expect.arrayContaining(whole));
    expect(JSON.parse(String(kept())).items).toHaveLength(1);

    // These syncs end six days after the first one. `blame` gives a batch up only when its first
    // day of blame is more than seven days ago, so day 8 is the earliest. The three syncs after
    // that reach day 9.
    for (let day = 0; day < 5; day += 1) await syncAfter(DAY_MS);
    expect(errors()).toEqual([]);
    for (let day = 0; day < 3; day += 1) await syncAfter(DAY_MS);
    expect([oddPulses(), kept()]).toEqual([0, null]);
    expect(errors()).toHaveLength(1);
  },
);

test('a service that goes down in the midst of a sync has refused nothing', async () => {
  let answers = 0;
  // Three calls are taken, and then everything fails, even an accepted call that is sent again as
  // a check. So the sync rejects instead of counting refusals, and the band keeps its batches.
  refuseWhere(() => ((answers += 1) > 3 ? 500 : undefined));
  await app.sync();
  expect([lastStatus(), band.batchCount(), kept()]).toEqual(['Failed', 2, null]);

  refuseWhere();
  await app.sync();
  expect([lastStatus(), band.batchCount()]).toEqual(['Succeeded', 0]);
  expect(recordIds()).toEqual(whole);
});

test('what was refused goes out without a new sync, though the service stumbles at the first of it', async () => {
  refuseWhere(({ operationName }) => (operationName === 'PutQuantityDataPoints' ? 400 : undefined));
  band.record({ minutes: 5, heartRate: 222 });
  await app.sync();
  await syncAfter(10 * 60_000);
  const before = JSON.parse(String(kept())).items.length;

  refuseWhere((call) => (hasOddPulse(call) ? 500 : undefined));
  // An item that fails goes to the end of the list, and its error ends the round. With three items
  // there are four starts, so one stumble can't keep the others from their turn. Ten seconds leave
  // room for the pauses of one and two seconds between attempts.
  for (let start = 0; start <= before; start += 1) {
    app.startBandDataUpload();
    await pass(10_000);
  }
  expect([before, JSON.parse(String(kept())).items.length]).toEqual([3, 1]);
});

/** Fills the storage as if the service had refused data for weeks. */
function fillKept(days = 13) {
  // This text alone is as long as `MOST_KEPT` allows, so any new refusal needs this item to be
  // dropped.
  const batch = {
    fitnessData: 'A'.repeat(850_000),
    metadata: { sequenceNumber: 1, utcOffsetMinutes: 0 },
  };
  const upload = { deviceIdentifier: 'A', firmwareVersion: '1', batches: [batch] };
  const origin = { traceId: 'old', workflowInvocationTime: 0, lastUserInteractionTime: null };
  // `findRoom` may drop items after more than 14 days: the default of 13 is too young for that,
  // and 15 is old enough.
  const refusedSince = Date.now() - days * DAY_MS;
  const content = { ...origin, upload, refusedSince, kinds: ['BatchPutSleepEvents'], blamedOn: [] };
  storage.set(KEPT, JSON.stringify({ items: [{ id: 'old', content }] }));
}

// In both cases `keepRefused` throws before the upload is confirmed, so the band still has both
// batches for the next sync.
test.each([
  ['is full', () => steps.refuse(`KeyValueStore.setMany ${KEPT}`)],
  ['has enough of', () => fillKept()],
])('what is refused while the phone %s stays on the band', async (_, prepare) => {
  await pass(1000);
  prepare();
  refuseWhere(({ operationName }) => (operationName === 'BatchPutSleepEvents' ? 400 : undefined));
  await app.sync();
  expect([lastStatus(), band.batchCount()]).toEqual(['Failed', 2]);

  refuseWhere();
  await app.sync();
  expect([lastStatus(), band.batchCount()]).toEqual(['Succeeded', 0]);
  expect(recordIds()).toEqual(whole);
});

// Age alone isn't enough to drop an item: all its kinds must be refused in this round too. The
// stored item holds `BatchPutSleepEvents`. If that is refused again, the item makes room; if it's
// taken, the item stays, and the sync fails for lack of room.
test.each([
  ['gives way to newer ones', 'BatchPutSleepEvents', ['Succeeded', 0, 1]],
  ['stays if its kind is taken again', 'BatchPutSleepMovementSummary', ['Failed', 2, 0]],
])('on a phone that has enough, what was refused for weeks %s', async (_, name, outcome) => {
  await pass(1000);
  fillKept(15);
  refuseWhere(({ operationName }) => (operationName === name ? 400 : undefined));
  await app.sync();

  const givenUp = errors().filter((line) => JSON.stringify(line).includes('for weeks'));
  expect([lastStatus(), band.batchCount(), givenUp.length]).toEqual(outcome);
});

test('a deletion of all data takes what was refused', async () => {
  refuseWhere(({ operationName }) => (operationName === 'BatchPutSleepEvents' ? 400 : undefined));
  await app.sync();
  // Without this check, the test would also pass if nothing had been kept in the first place.
  expect(kept()).not.toBeNull();
  await app.deleteRefused();
  expect(kept()).toBeNull();
});

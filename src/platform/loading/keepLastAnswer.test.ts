import * as v from 'valibot';
import { beforeEach, expect, test, vi } from 'vitest';

import {
  commonInit,
  commonManifestStore,
  commonSetTELVOSyncInformation,
  dispatch,
  getState,
  initializeStatumFromManifests,
} from '#core/store';
import { Authentication } from '#platform/authentication';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { keepLastAnswer } from './keepLastAnswer';

const Answer = v.object({ lastSyncTime: v.string() });
const inStore = () => getState().common?.telvo.telvoSyncInformation ?? undefined;
const answer = (lastSyncTime: string) => dispatch(commonSetTELVOSyncInformation({ lastSyncTime }));
const forget = () => dispatch(commonSetTELVOSyncInformation(null));
const kept = () => simulatedPhone.storage.get('personRecord:synced') ?? '';

/** Restarts the application, whose store is empty at first. */
async function restart(schema: v.GenericSchema<unknown, v.InferOutput<typeof Answer>> = Answer) {
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  const recall = keepLastAnswer({
    name: 'synced',
    schema,
    get: inStore,
    restore: ({ lastSyncTime }) => answer(lastSyncTime),
  });
  await recall();
  return recall;
}

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await restart();
});

test('the last answer is there at the next start, until the store has forgotten it', async () => {
  answer('at ten');
  answer('at noon');
  await vi.waitFor(() => expect(kept()).toContain('at noon'));
  await restart();
  expect(inStore()?.lastSyncTime).toBe('at noon');

  forget();
  await vi.waitFor(() => expect(kept()).not.toContain('at noon'));
  await restart();
  expect(inStore()).toBeUndefined();
});

test('an answer that is there already stays, and takes the place of the last one', async () => {
  answer('at ten');
  await vi.waitFor(() => expect(kept()).toContain('at ten'));

  const stop = simulatedPhone.steps.stopBefore('KeyValueStore.getItem personRecord:synced');
  const restarted = restart();
  await stop.reached;
  answer('at noon');
  stop.goOn();
  await restarted;
  expect(inStore()?.lastSyncTime).toBe('at noon');
  await vi.waitFor(() => expect(kept()).toContain('at noon'));
});

test('what an earlier release has kept in another form counts as nothing', async () => {
  answer('at ten');
  await vi.waitFor(() => expect(kept()).toContain('at ten'));
  await restart(
    v.pipe(
      Answer,
      v.check(() => false),
    ),
  );
  expect(inStore()).toBeUndefined();
});

test("another person neither sees it nor has theirs taken for somebody else's", async () => {
  const recall = await restart();
  answer('at ten');
  await vi.waitFor(() => expect(kept()).toContain('at ten'));

  await Authentication.setCurrentPersonId('person-theo');
  forget();
  await recall();
  expect(inStore()).toBeUndefined();
  answer("Theo's");
  await vi.waitFor(() => expect(kept()).toContain("Theo's"));
});

import * as v from 'valibot';
import { expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

import { MAYA } from '../privacy.fixtures';

const { network, steps } = simulatedPhone;

/** Starts the application with a deletion, and with one domain that has data to send. */
async function start() {
  const { commonInit, commonManifestStore, dispatch, initializeStatumFromManifests } =
    await import('#core/store');
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());

  const weights = (await import('#platform/outbox')).createOutbox({
    name: 'weights',
    content: v.number(),
  });
  (await import('#core/data-deletion')).initializeDataDeletion([
    {
      name: 'Weights',
      pages: {},
      debugPages: {},
      onAppDataDeletionRequested: () => weights.clear(),
    },
  ]);
  const { Authentication, createPersonCheck } = await import('#platform/authentication');
  const { finishDeletion } = await import('#platform/uploads');
  return {
    weights,
    createPersonCheck,
    /** Changes the person, and finishes deletions, as the application does. */
    async setPerson(personId: string) {
      await Authentication.setCurrentPersonId(personId);
      await finishDeletion();
    },
    ...(await import('./runDeletionStages')),
    ...(await import('#platform/privacy-client')),
    ...(await import('#platform/uploads')),
    whatWaits: async () => (await weights.read()).items.map(({ content }) => content),
  };
}

const isDeletedInCloud = () => simulatedHealthData.deletionsOf(MAYA).length > 0;

test('killed at any step, a deletion reaches the phone as soon as the cloud has it, and takes nothing later', async () => {
  await killAtEveryStep({
    prepare: () => simulatedPhone.reset({ onboarded: true }),
    start: () => launch(start),
    async run({ DeletionScope, runDeletionStages, weights }) {
      await weights.add(82);
      await runDeletionStages(DeletionScope.ALL_DATA, () => {});
    },
    async check({ findLastDeletion, finishDeletion, weights, whatWaits }) {
      const waited = await whatWaits();
      await finishDeletion();
      expect(await whatWaits()).toEqual(isDeletedInCloud() ? [] : waited);
      expect((await findLastDeletion(MAYA)) > 0).toBe(isDeletedInCloud());

      await weights.add(81);
      await finishDeletion();
      expect(await whatWaits()).toContain(81);
    },
  });
});

test('when nobody can tell whether the cloud has accepted it, the phone keeps what it has', async () => {
  simulatedPhone.reset({ onboarded: true });
  const { DeletionScope, runDeletionStages, weights } = await launch(start);
  await weights.add(82);
  const stop = steps.stopAfter('StartDataDeletionExecution');
  void runDeletionStages(DeletionScope.ALL_DATA, () => {});
  await stop.reached;

  network.goOffline();
  const { finishDeletion, whatWaits } = await launch(start);
  await finishDeletion();
  // By then, the data may be newer than the deletion.
  network.goOnline();
  await finishDeletion();
  expect(await whatWaits()).toEqual([82]);
});

test('a deletion that still runs is left to itself', async () => {
  simulatedPhone.reset({ onboarded: true });
  const { DeletionScope, finishDeletion, runDeletionStages, weights, whatWaits } =
    await launch(start);
  const stop = steps.stopAfter('StartDataDeletionExecution');
  const deletion = runDeletionStages(DeletionScope.ALL_DATA, () => {});
  await stop.reached;
  const finishing = finishDeletion();
  stop.goOn();
  await deletion;
  await weights.add(81);
  await finishing;
  await finishDeletion();
  expect(await whatWaits()).toEqual([81]);
});

test('who leaves a deletion and is back in time loses nothing that comes after it', async () => {
  simulatedPhone.reset({ onboarded: true });
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  const { createPersonCheck, DeletionScope, runDeletionStages, setPerson, weights } =
    await launch(start);
  const stop = steps.stopAfter('StartDataDeletionExecution');
  const deletion = runDeletionStages(DeletionScope.ALL_DATA, createPersonCheck());
  await stop.reached;
  await setPerson('person-theo');
  await setPerson(MAYA);
  stop.goOn();
  await deletion.catch(() => {});
  await weights.add(81);

  const { finishDeletion, whatWaits } = await launch(start);
  await finishDeletion();
  expect(await whatWaits()).toEqual([81]);
});

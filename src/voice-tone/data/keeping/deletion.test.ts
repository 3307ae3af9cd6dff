import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { noteFirstFigures } from '#core/lifecycle';
import { getState } from '#core/store';
import { onTelvoUpload } from '#native';
import { DataSource, DeletionScope, MorvaClient } from '#platform/privacy-client';
import { ONE_DAY_MS } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { afterSync } from '../../start/afterSync';
import { startToneStore } from '../../toneStore.fixtures';
import { hearConversation } from '../sessions/hearConversation.fixtures';
import { getDailySummaryFromCache, VbmSummaryDataSilo } from '../summaries';
import {
  deleteSessionById,
  deleteToneFromDevice,
  handleTelvoUpload,
  prepareForToneDeletion,
  settleUnfinishedDeletion,
} from './index';

const { band, clock, network, steps, storage, toneUploads, voice } = simulatedPhone;
const { putToneSession, toneSessionsOf } = simulatedHealthData;
const service = simulatedCloud.service('healthData');

const MAYA = 'person-maya';
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

let days = 0;

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  // The next day is used, because an earlier test may have erased all conversations of this one.
  clock.jump((days += 1) * ONE_DAY_MS);
  startToneStore();
  noteFirstFigures();
});

async function after<Answer>(promise: Promise<Answer>, ms = 30_000) {
  promise.catch(() => {});
  await pass(ms);
  return promise;
}

function listen() {
  onTestFinished(onTelvoUpload((event) => void handleTelvoUpload(event)));
}

const ownId = () => voice.of(MAYA).conversations[0]?.id ?? '';
/** Everything that is left of the person's voice, wherever it is stored. */
const leftOf = (personId: string) => ({
  onPhone: voice.of(personId).conversations.length,
  waiting: voice.of(personId).uploads.length,
  inService: toneSessionsOf(personId).length,
  noted: Object.keys(storage.entries()).filter((key) => key.includes('toneDeletions')).length,
});
const NOTHING = { onPhone: 0, waiting: 0, inService: 0, noted: 0 };

describe('a conversation that is deleted', () => {
  async function uploadOne() {
    await hearConversation();
    listen();
    await pass(1000);
    expect(toneSessionsOf(MAYA)).toHaveLength(1);
  }
  const change = () => toneSessionsOf(MAYA).forEach((stored) => putToneSession(MAYA, stored));

  test.each<[string, string | undefined, () => void]>([
    ['with its version', '1', () => {}],
    ['without one', undefined, () => {}],
    ['after a change', '1', change],
  ])('%s is gone everywhere', async (_, version, prepare) => {
    await uploadOne();
    prepare();
    const result = await after(deleteSessionById(ownId(), version));
    expect(result).toEqual({ deletionStatus: 'deleted' });
    expect(leftOf(MAYA)).toEqual(NOTHING);
  });

  test.each<[string, () => void]>([
    ['takes 20 s', () => service.delay(20_000)],
    ['is lost', () => service.loseAnswer(1)],
  ])('with an answer that %s is deleted', async (_, prepare) => {
    await uploadOne();
    prepare();
    const result = await after(deleteSessionById(ownId(), '1'));
    expect(result).toEqual({ deletionStatus: 'deleted' });
    expect(leftOf(MAYA)).toEqual(NOTHING);
  });

  test('without any answer is carried out later', async () => {
    await uploadOne();
    service.silence();
    const result = await after(deleteSessionById(ownId(), '1'));
    expect(result).toEqual({ deletionStatus: 'deleted' });
    expect(leftOf(MAYA)).toEqual({ ...NOTHING, inService: 1, noted: 1 });

    // The service still lists the conversation, as it may after a restart.
    service.recover();
    VbmSummaryDataSilo.clearCache();
    expect((await after(getDailySummaryFromCache(), 1000)).sessions).toEqual([]);
    await after(afterSync());
    expect(leftOf(MAYA)).toEqual(NOTHING);
  });

  test.each<[string, string | undefined, () => void]>([
    ['offline', '1', () => network.goOffline()],
    ['offline, without its version', undefined, () => network.goOffline()],
    ['while the service refuses', '1', () => service.refuse(503)],
  ])('%s fails, until a second try', async (_, version, prepare) => {
    await uploadOne();
    const id = ownId();
    prepare();
    const result = await after(deleteSessionById(id, version));
    expect(result).toEqual({ deletionStatus: 'failed', failureReason: 'network' });
    expect(leftOf(MAYA)).toEqual({ ...NOTHING, inService: 1 });

    network.goOnline();
    service.recover();
    expect(await after(deleteSessionById(id, version))).toEqual({ deletionStatus: 'deleted' });
    expect(leftOf(MAYA)).toEqual(NOTHING);
  });

  test('before its upload never reaches the service, not even offline', async () => {
    network.goOffline();
    await hearConversation();
    listen();
    expect(await after(deleteSessionById(ownId()))).toEqual({ deletionStatus: 'deleted' });
    network.goOnline();
    await pass(120_000);
    await after(settleUnfinishedDeletion());
    expect(leftOf(MAYA)).toEqual(NOTHING);
  });

  test('during its upload is deleted as soon as that has ended', async () => {
    await hearConversation();
    service.delay(2000);
    listen();
    await pass(1000);
    expect(await after(deleteSessionById(ownId()), 100)).toEqual({ deletionStatus: 'deleted' });
    await pass(20_000);
    expect(service.requests().some(({ body }) => body.includes('PutVbmSession'))).toBe(true);
    expect(leftOf(MAYA)).toEqual(NOTHING);
  });
});

describe('all conversations', () => {
  const startInService = (deletionScope: DeletionScope) =>
    MorvaClient.getInstance().startDataDeletionExecution({
      deletionScope,
      dataSource: DataSource.RIVUZE,
      initiationTime: new Date().toISOString(),
    });

  test.each([
    ['Verrin', DeletionScope.VBM_SESSIONS],
    ['All', DeletionScope.ALL_DATA],
  ] as const)(
    'of the scope %s go while uploads wait, and none arrives later',
    async (scope, of) => {
      await hearConversation();
      await hearConversation();
      service.delay(1000);
      listen();
      await pass(500);
      await hearConversation();

      await after(prepareForToneDeletion(scope), 5000);
      await after(startInService(of), 2000);
      await after(deleteToneFromDevice(scope), 10_000);
      await pass(180_000);

      expect(leftOf(MAYA)).toEqual(NOTHING);
      expect(voice.of(MAYA).hasProfile).toBe(false);
      expect(band.ear()).toMatchObject({ profileOf: null, heard: [] });
      const state = getState().verrinDomain;
      expect(state?.enrollment.enrollmentStatus).toBe(false);
      expect(state?.dailySummaryUpdateState.shouldFlushCache).toBe(true);
      expect(state?.sessionHistoryState.toJS()).toEqual({
        hasHistoricalData: false,
        latestVbmSessionDate: null,
      });
    },
  );

  test('wait no longer than two minutes for a deletion that the service has refused', async () => {
    await after(prepareForToneDeletion('Verrin'), 100);
    await hearConversation();
    listen();
    await pass(60_000);
    expect(toneSessionsOf(MAYA)).toEqual([]);
    await pass(180_000);
    expect(toneSessionsOf(MAYA)).toHaveLength(1);
    expect(toneUploads.items()).toEqual([]);
  });

  test('a band that refuses fails the deletion, and what can go is gone', async () => {
    await hearConversation();
    steps.refuse('ProfileDeleted', 1);
    await after(prepareForToneDeletion('All'), 100);
    await expect(after(deleteToneFromDevice('All'))).rejects.toThrow(
      'The voice profile was not deleted everywhere.',
    );
    expect(voice.of(MAYA).conversations).toEqual([]);
  });

  test('need no room on the phone', async () => {
    await hearConversation();
    for (const step of ['setItem', 'setMany']) steps.refuse(`KeyValueStore.${step}`);
    await after(prepareForToneDeletion('All'), 5000);
    await after(deleteToneFromDevice('All'));
    expect(leftOf(MAYA)).toEqual(NOTHING);
  });

  test('of other domains are not its affair', async () => {
    await hearConversation();
    await prepareForToneDeletion('Brask');
    await deleteToneFromDevice('VBC');
    expect(leftOf(MAYA)).toEqual({ ...NOTHING, onPhone: 1, waiting: 1 });
  });
});

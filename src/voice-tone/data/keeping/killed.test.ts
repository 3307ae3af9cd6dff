// Wherever the application is interrupted, a conversation is in its person's record once, or
// deleted for good.

import { afterEach, expect, test, vi } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

import { hearConversation } from '../sessions/hearConversation.fixtures';

const { authentication, storage, voice } = simulatedPhone;
const { toneSessionsOf } = simulatedHealthData;

const MAYA = 'person-maya';
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

afterEach(() => void vi.useRealTimers());

let areHeard = false;

function prepare() {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  areHeard = false;
}

/** Starts the application for the first time, with two conversations that wait. */
async function start() {
  const app = await launch(async () => ({
    ...(await import('#core/lifecycle')),
    ...(await import('#native')),
    ...(await import('#platform/privacy-client')),
    ...(await import('../../toneStore.fixtures')),
    ...(await import('./index')),
  }));
  app.startToneStore();
  app.noteFirstFigures();
  if (!areHeard) {
    areHeard = true;
    const orchestrator = app.NativeSyncOrchestrator;
    await hearConversation({ minutes: 1, moods: ['happy'] }, { orchestrator });
    await hearConversation({ minutes: 1, moods: ['sad'] }, { orchestrator });
  }
  return {
    ...app,
    listen: () => app.onTelvoUpload((event) => void app.handleTelvoUpload(event)),
  };
}
type App = Awaited<ReturnType<typeof start>>;

async function goOn(app: App) {
  app.listen();
  void app.settleUnfinishedDeletion();
  await pass(200_000);
}

const ids = () => voice.of(MAYA).conversations.map(({ id }) => id);
const leftOver = () => ({
  waiting: voice.of(MAYA).uploads,
  noted: Object.keys(storage.entries()).filter((key) => key.includes('toneDeletions')),
});
const NOTHING = { waiting: [], noted: [] };

test('killed at any step, and signed in as somebody else, each is uploaded once', async () => {
  await killAtEveryStep({
    prepare,
    start,
    async run(app) {
      app.listen();
      await pass(2000);
    },
    async check(app) {
      authentication.signIn('jonas');
      app.listen();
      await pass(1000);
      expect(toneSessionsOf('person-jonas')).toEqual([]);

      authentication.signIn('maya');
      await pass(70_000);
      expect(toneSessionsOf(MAYA).map(({ session }) => session.id)).toEqual(ids());
      expect(toneSessionsOf(MAYA)).toHaveLength(2);
      expect(leftOver()).toEqual(NOTHING);
    },
  });
});

test('killed at any step, one that is deleted during its upload is gone or as it was', async () => {
  let id = '';
  await killAtEveryStep({
    prepare,
    start,
    async run(app) {
      id = ids()[0] ?? '';
      app.listen();
      const deletion = app.deleteSessionById(id);
      await pass(5000);
      await deletion;
    },
    async check(app, { step }) {
      const hadBegun = JSON.stringify(storage.entries()).includes(id) || !ids().includes(id);
      await goOn(app);
      const stored = toneSessionsOf(MAYA).map(({ session }) => session.id);
      expect([step, stored]).toEqual([step, ids()]);
      expect(stored.includes(id)).toBe(!hadBegun);
      expect(leftOver()).toEqual(NOTHING);
    },
  });
});

test('killed at any step, a deletion of all is carried out if the service has begun it', async () => {
  await killAtEveryStep({
    prepare,
    start,
    async run(app) {
      app.listen();
      await pass(100);
      const deletion = app.prepareForToneDeletion('Verrin').then(async () => {
        await app.MorvaClient.getInstance().startDataDeletionExecution({
          deletionScope: app.DeletionScope.VBM_SESSIONS,
          dataSource: app.DataSource.RIVUZE,
          initiationTime: new Date().toISOString(),
        });
        await app.deleteToneFromDevice('Verrin');
      });
      // The deletion of a killed run may fail when nobody waits for it any more.
      deletion.catch(() => {});
      await pass(10_000);
      await deletion;
    },
    async check(app) {
      const hasBegun = simulatedHealthData.deletionsOf(MAYA).length > 0;
      await goOn(app);
      expect(ids()).toHaveLength(hasBegun ? 0 : 2);
      expect(toneSessionsOf(MAYA)).toHaveLength(hasBegun ? 0 : 2);
      expect(voice.of(MAYA).hasProfile).toBe(!hasBegun);
      expect(leftOver()).toEqual(NOTHING);
    },
  });
});

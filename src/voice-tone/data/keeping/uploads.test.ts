import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { noteFirstFigures } from '#core/lifecycle';
import { onTelvoUpload } from '#native';
import { ONE_DAY_MS, ONE_HOUR_MS, range } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';

import { startToneStore } from '../../toneStore.fixtures';
import { hearConversation } from '../sessions/hearConversation.fixtures';
import { registerUIUpdateListener } from '../summaries';
import { handleTelvoUpload } from './index';

const { authentication, clock, network, steps, storage, toneUploads, voice } = simulatedPhone;
const { refuseWhere, toneSessionsOf } = simulatedHealthData;
const service = simulatedCloud.service('healthData');

const MAYA = 'person-maya';
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const uploadRequests = () =>
  service.requests().filter(({ body }) => body.includes('PutVbmSessionMutationResult'));
const uploadStates = () => voice.of(MAYA).conversations.map(({ uploadState }) => uploadState);
const answers = () => steps.list().flatMap((step) => /setUploadResult (.+)/.exec(step)?.[1] ?? []);

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  startToneStore();
  noteFirstFigures();
});

function listen() {
  onTestFinished(onTelvoUpload((event) => void handleTelvoUpload(event)));
}

test('what leaves the phone is what the service stores, and nothing that was said', async () => {
  clock.set('2025-03-30T04:00'); // The clocks have gone forward at two.
  await hearConversation({ minutes: 210, moods: ['sad', 'angry'] });
  listen();
  await pass(1000);

  const [own] = voice.of(MAYA).conversations;
  expect(own?.uploadState).toBe('Uploaded');
  expect(toneSessionsOf(MAYA)).toMatchObject([
    {
      session: {
        id: own?.id,
        startTime: '2025-03-29T22:30:00.000Z',
        dayString: '2025-03-29',
        localTimeOffset: 1,
        sessionSubtype: 'VbmAutoDutyCycle',
        dataSource: { type: 'Rossel', identifier: 'VBM_RIVUZE' },
      },
      summary: {
        amountOfSpeech: { amount: 210 * 60_000, unit: 'Scalar' },
        sessionConfidence: { amount: 1 },
        descriptorOrder: { vector: [] },
        vbm2DBin: { vector: [3] },
      },
    },
  ]);
  expect(uploadRequests()[0]?.body).not.toMatch(/transcript|speakerEmbedding|"descriptors"/);
});

test.each(['left out', 'null'] as const)(
  "a conversation is stored though all that the queue needn't tell is %s",
  async (form) => {
    unpromised.set(form);
    await hearConversation();
    listen();
    await pass(1000);
    expect(toneSessionsOf(MAYA)).toHaveLength(1);
  },
);

test('a stretch of speech that is unreadable costs none of the others', async () => {
  await hearConversation();
  onTestFinished(
    onTelvoUpload((event) => {
      const session = Object(event.session);
      const utterances = [...session.utterances, { id: 'odd' }];
      void handleTelvoUpload({ ...event, session: { ...session, utterances } });
    }),
  );
  await pass(1000);
  const [stored] = toneSessionsOf(MAYA);
  expect(stored?.summary.utterances.length).toBeGreaterThan(1);
  expect(stored?.summary.utterances.map(({ id }) => id)).not.toContain('odd');
});

test('one that a queue names without its person waits until they are back', async () => {
  await hearConversation();
  const [own] = voice.of(MAYA).conversations;
  const event = { queueItemId: 'item', session: { sessionId: own?.id } };
  authentication.signIn('jonas');
  const handling = handleTelvoUpload(event);
  await pass(1000);
  await handling;
  expect([answers(), uploadRequests()]).toEqual([[], []]);
});

describe('the queue is told', () => {
  test.each<[string, string, () => void, number]>([
    ['once it is stored', 'SUCCESS', () => {}, 1],
    ['without a network', 'NO_NETWORK', () => network.goOffline(), 0],
    ['with nobody signed in', 'NO_NETWORK', () => void authentication.signIn('jonas'), 0],
    ['when the service is down', 'FAILURE', () => service.refuse(503), 0],
    ['when the service is silent', 'FAILURE', () => service.silence(), 0],
    ['when the content is refused', 'FAILURE', () => service.refuse(400), 0],
  ])('%s: %s', async (_, status, prepare, stored) => {
    await hearConversation();
    prepare();
    listen();
    await pass(21_000);
    expect(answers()).toEqual([status]);
    expect(toneSessionsOf(MAYA)).toHaveLength(stored);
  });

  test('SUCCESS unsent for a conversation without a word, and a broken one waits', async () => {
    await hearConversation({ moods: [] });
    toneUploads.addBroken(MAYA);
    listen();
    await pass(1000);
    expect(answers().toSorted()).toEqual(['FAILURE', 'SUCCESS']);
    expect(uploadRequests()).toEqual([]);
    expect(toneUploads.items()).toMatchObject([{ sessionId: 'broken' }]);
  });

  test('REJECT for the one that is refused for days while others are taken', async () => {
    await hearConversation();
    const [{ id } = { id: '' }] = voice.of(MAYA).conversations;
    refuseWhere(({ variables }) => (JSON.stringify(variables).includes(id) ? 400 : undefined));
    onTestFinished(() => refuseWhere());
    listen();
    for (const days of [0, 7, 1, 1]) {
      expect(answers()).not.toContain('REJECT');
      clock.jump(days * ONE_DAY_MS);
      await hearConversation();
      await pass(61_000);
    }
    expect(uploadStates()).toEqual(['Rejected', ...Array(4).fill('Uploaded')]);
  });
});

test('what is said while the service refuses all for nine days reaches it once it is mended', async () => {
  listen();
  await hearConversation();
  service.refuse(422);
  for (const _ of range(0, 9)) {
    await hearConversation({ minutes: 1 });
    clock.jump(ONE_DAY_MS);
    await pass(61_000);
  }
  service.recover();
  await pass(61_000);
  expect(uploadStates()).toEqual(Array(10).fill('Uploaded'));
  expect(storage.get('personRecord:voiceTone.refusals')).toContain('"value":{}');
  expect(storage.get('personRecord:voiceTone.offsets')).toContain('"value":{}');
});

test('a conversation before a flight stays on its day, though it is sent after it', async () => {
  clock.setTimeZone('America/New_York');
  clock.set('2025-06-12T20:00');
  network.goOffline();
  listen();
  await hearConversation();
  clock.setTimeZone('Europe/Berlin');
  clock.jump(9 * ONE_HOUR_MS);
  network.goOnline();
  await pass(61_000);
  expect(toneSessionsOf(MAYA)).toMatchObject([
    { session: { dayString: '2025-06-12', localTimeOffset: -4 } },
  ]);
});

test('a lost answer leaves one record, and one that comes twice joins its upload', async () => {
  await hearConversation();
  service.loseAnswer(1);
  listen();
  toneUploads.repeat();
  await pass(1000);
  expect([answers(), uploadRequests().length]).toEqual([['FAILURE'], 1]);

  await pass(60_000);
  expect(answers()).toEqual(['FAILURE', 'SUCCESS']);
  expect(toneSessionsOf(MAYA)).toHaveLength(1);
});

test('a conversation that the service knows is stored, where an error has nothing but its name', async () => {
  await hearConversation();
  const errors = [{ message: 'It is there already.', name: 'DuplicateEntryError' }];
  simulatedHealthData.answerNextWith('PutVbmSessionMutationResult', { errors });
  listen();
  await pass(1000);
  expect(answers()).toEqual(['SUCCESS']);
});

test('after a week offline four upload at a time, and the screens hear of it once', async () => {
  for (const _ of range(0, 20)) await hearConversation({ minutes: 1, moods: ['calm'] });
  const heard: string[] = [];
  onTestFinished(registerUIUpdateListener((time) => heard.push(time)));
  service.delay(2000);
  listen();
  await pass(1000);
  expect(uploadRequests()).toHaveLength(4);
  await pass(20_000);
  expect(toneSessionsOf(MAYA)).toHaveLength(20);
  expect(heard).toHaveLength(1);
});

test('each conversation reaches the record of its person, whoever is signed in meanwhile', async () => {
  await hearConversation();
  service.delay(1000);
  listen();
  await pass(500);
  authentication.signIn('jonas');
  await pass(70_000);
  authentication.signIn('maya');
  await pass(70_000);
  expect(toneSessionsOf('person-jonas')).toEqual([]);
  expect(toneSessionsOf(MAYA)).toHaveLength(1);
  expect(toneUploads.items()).toEqual([]);
});

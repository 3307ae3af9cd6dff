import { expect, onTestFinished, test, vi } from 'vitest';

import { ONE_MINUTE_MS } from '#platform/utilities';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { startOnEmptyHome } from '#simulator/testing';

import { hearConversation } from './data/sessions/hearConversation.fixtures';

const { authentication, network, steps, toneUploads, voice } = simulatedPhone;
const { toneSessionsOf } = simulatedHealthData;

const MAYA = 'person-maya';
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

async function start() {
  simulatedPhone.reset({ paired: true });
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  await startOnEmptyHome();
  const { NativeSyncOrchestrator: orchestrator } = await import('#native');
  return {
    hear: (talk: Parameters<typeof hearConversation>[0]) =>
      hearConversation(talk, { orchestrator }),
  };
}

const SPOKEN = {
  startTime: '2025-06-13T12:00:00.000Z',
  durationMillis: 3000,
  positivity: 70,
  energy: 60,
  peBin: 0,
};

/** A queued conversation as the phone's analysis delivers it. */
const queued = (sessionId: string, utterances: unknown[]) => ({
  sessionId,
  startTime: '2025-06-13T12:00:00.000Z',
  endTime: '2025-06-13T12:01:00.000Z',
  sessionSubtype: 'VbmAutoDutyCycle',
  activation: 60,
  valence: 70,
  positivity: 70,
  energy: 60,
  activationConfidence: 1,
  valenceConfidence: 1,
  pe2DBin: 0,
  pe2DBinDist: [3, 0, 0, 0, 0],
  clusterVector: [],
  descriptorVector: [],
  utterances,
});

test.each([
  ['nobody has judged', [SPOKEN, SPOKEN], 2],
  ['all lack a figure', [{ ...SPOKEN, energy: undefined }, {}, null], 0],
])('a conversation whose stretches of speech %s is stored', async (_, utterances, readable) => {
  const { hear } = await start();
  // A conversation without speech is never uploaded, so its place in the queue is free.
  await hear({ moods: [] });
  const [{ id } = { id: '' }] = voice.of(MAYA).conversations;
  toneUploads.addBroken(MAYA, queued(id, utterances));
  await vi.waitFor(() => expect(voice.of(MAYA).uploads).toEqual([]));
  expect(toneSessionsOf(MAYA)).toMatchObject([
    { summary: { numberOfUtterances: { amount: utterances.length } } },
  ]);
  expect(toneSessionsOf(MAYA)[0]?.summary.utterances).toHaveLength(readable);
});

test('a conversation that a queue names without its person goes to nobody else', async () => {
  const { hear } = await start();
  unpromised.set('left out');
  network.goOffline();
  await hear({ moods: ['happy'] });
  authentication.signIn('jonas');
  network.goOnline();
  // Phones may use other errors to say that there is no such conversation.
  steps.refuse('ToneSessionStore.getSession');
  toneUploads.repeat();
  await pass(ONE_MINUTE_MS);
  expect(toneSessionsOf('person-jonas')).toEqual([]);

  steps.recover('ToneSessionStore.getSession');
  authentication.signIn('maya');
  toneUploads.repeat();
  await vi.waitFor(() => expect(toneSessionsOf(MAYA)).toHaveLength(1));
});

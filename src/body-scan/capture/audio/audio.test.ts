import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { type AudioEvent, createTwirlAudioEngine } from './createTwirlAudioEngine';

const { log, sounds, steps } = simulatedPhone;

beforeEach(() => void vi.useFakeTimers());

const heard = () => sounds.played().map((uri) => /vbc_\w+/.exec(uri)?.[0]);
const warnings = () => log.lines({ tag: 'TwirlAudioEngine', level: 'warn' });

async function follow(...events: AudioEvent[]) {
  const engine = createTwirlAudioEngine();
  for (const event of events) {
    engine(event);
    await vi.advanceTimersByTimeAsync(1000);
  }
  return engine;
}

test.each<[AudioEvent, AudioEvent]>([
  ['rightImage', 'leftImage'],
  ['leftImage', 'rightImage'],
  ['leftImage', 'leftImage'],
])('each frame is followed by what to do next: %s first', async (first, second) => {
  const engine = await follow('detecting', 'countdown', 'frontImage', first, 'backImage', second);
  expect(heard().join(' ')).toBe(
    'vbc_hold_this_pose vbc_chime vbc_turn_right vbc_chime vbc_turn_backwards ' +
      'vbc_chime vbc_turn_right_again vbc_chime',
  );
  expect(warnings()).toEqual([]);

  engine('detecting');
  expect(warnings()).toHaveLength(1);
});

test('who drops the pose is told again to hold it', async () => {
  const engine = await follow('detecting', 'detecting', 'countdown', 'countdown', 'detecting');
  expect([heard(), sounds.current()]).toEqual([['vbc_hold_this_pose'], null]);
  engine('countdown');
  await vi.advanceTimersByTimeAsync(0);
  expect(heard()).toHaveLength(2);
});

test('what comes out of turn is only logged, and so is a sound that fails', async () => {
  const engine = await follow('frontImage');
  expect([heard(), warnings()]).toMatchObject([
    [],
    [{ message: 'Received unexpected event(frontImage in state(silent)' }],
  ]);
  steps.refuse('SoundPlayer.playSound', 1);
  engine('countdown');
  await vi.advanceTimersByTimeAsync(0);
  engine('frontImage');
  await vi.advanceTimersByTimeAsync(1000);
  expect(heard()).toEqual(['vbc_chime', 'vbc_turn_right']);
});

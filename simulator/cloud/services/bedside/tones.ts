import type { AlarmTone } from '#bedside/contract';

import { createSound } from './createSound';

export const SAYRA_HOST = 'sayra.simulated.test';

const NAMES = ['Daybreak', 'Tide', 'Meadow', 'Chimes', 'Ember'];

/** What the devices can ring with. The last is their own choice. */
export const tones: readonly AlarmTone[] = NAMES.map((displayName, index) => ({
  id: `system_alerts_sleep_alarm_0${index + 1}`,
  displayName,
  sampleUrl: `https://${SAYRA_HOST}/sounds/${index}.wav`,
}));

export const defaultTone = tones.at(-1);

/** A sample, each at a pitch of its own. */
export const answerSound = (file = ''): Response =>
  new Response(createSound(330 + 55 * parseInt(file, 10), 2), {
    headers: { 'content-type': 'audio/wav' },
  });

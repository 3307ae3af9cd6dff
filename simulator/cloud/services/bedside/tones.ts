import { createSound } from './createSound';

export const SAYRA_HOST = 'sayra.simulated.test';

const NAMES = ['Daybreak', 'Tide', 'Meadow', 'Chimes', 'Ember'];

/** The tones that the devices can ring with. The last is their default. */
export const tones = NAMES.map((displayName, index) => ({
  id: `system_alerts_sleep_alarm_0${index + 1}`,
  displayName,
  sampleUrl: `https://${SAYRA_HOST}/sounds/${index}.wav`,
}));

export const defaultTone = tones.at(-1);

const SAMPLE_SECONDS = 2;

/** A sound sample. Each tone has its own pitch. */
export function answerSound(file = ''): Response {
  const sound = createSound(330 + 55 * parseInt(file, 10), SAMPLE_SECONDS);
  return new Response(sound, {
    headers: {
      'content-type': 'audio/wav',
      'content-length': String(sound.length),
      'x-content-duration': String(SAMPLE_SECONDS),
    },
  });
}

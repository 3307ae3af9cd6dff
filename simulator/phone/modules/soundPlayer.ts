import type { SoundInSequence, SoundPlayerModule } from '#native';
import { simulatedState } from '#simulator/state';

import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { type Order, orderPerson } from '../camera/person';

/**
 * How long a sound can take. The phone doesn't know its length, but none of the application's is
 * longer.
 */
const LONGEST_MS = 4000;

interface PlayedSound {
  uri: string;
  at: number;
}

/** What a voice tells the person before the camera, by the name of its file. */
const ORDERS: [said: RegExp, order: Order][] = [
  [/turn_?right/i, 'turnRight'],
  [/turn_?backwards/i, 'turnBackwards'],
];

const played = simulatedState<readonly PlayedSound[]>('phone.sounds', () => [], { fleeting: true });
const current = simulatedState<PlayedSound | null>('phone.sounds.current', () => null, {
  fleeting: true,
});
const volume = simulatedState('phone.volume', () => 0.6);

function start([sound, ...later]: readonly SoundInSequence[]) {
  if (!sound) {
    current.set(null);
    return;
  }
  const playing = { uri: sound.fileSystemUri, at: Date.now() };
  current.set(playing);
  played.update((all) => [...all, playing]);
  const said = ORDERS.find(([words]) => words.test(playing.uri));
  if (said) orderPerson(said[1]);

  setTimeout(() => {
    // The next sound follows only if no other one has interrupted this one.
    if (current.get() === playing) start(later);
  }, sound.durationMillis ?? LONGEST_MS);
}

simulateModule<SoundPlayerModule>('SoundPlayer', {
  playSound: async (fileSystemUri) => start([{ fileSystemUri }]),
  playSoundsWithDuration: async (sounds) => start(sounds),
  stopPlayingSound: async () => current.set(null),
  getSystemVolume: async () => volume.get(),
});

onKill(() => current.set(null));

export const sounds = {
  /** The addresses of all sounds that were started, oldest first. */
  played: () => played.get().map(({ uri }) => uri),
  current: () => current.get(),
  volume: () => volume.get(),
  /** Sets the volume, from 0 to 1. */
  setVolume: volume.set,
};

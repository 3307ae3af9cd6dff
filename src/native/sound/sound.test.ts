import { expect, test } from 'vitest';

import { SoundPlayer } from '#native';
import { simulatedPhone } from '#simulator/phone';

import { getSoundAddress } from './index';

const { sounds } = simulatedPhone;

test('sounds follow each other until they are stopped, and a new one silences them', async () => {
  const [chime, voice] = ['/chime.mp3', '/voice.mp3'].map(getSoundAddress);
  const sequence = [
    { fileSystemUri: chime ?? '', durationMillis: 20 },
    { fileSystemUri: voice ?? '' },
  ];
  await SoundPlayer.playSoundsWithDuration(sequence);
  await expect.poll(sounds.played).toEqual(['/chime.mp3', '/voice.mp3']);

  await SoundPlayer.playSoundsWithDuration(sequence);
  await SoundPlayer.playSound('/other.mp3');
  await SoundPlayer.stopPlayingSound();
  await new Promise((resolve) => setTimeout(resolve, 40));
  expect(sounds.played().slice(2)).toEqual(['/chime.mp3', '/other.mp3']);
  expect(sounds.current()).toBeNull();
});

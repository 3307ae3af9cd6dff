// Speaks the voice prompts, and plays chimes and dings. It needs `espeak-ng` and `lame`.
// Run it after changing them here: `npx tsx scripts/recordPrompts.mts`.

import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { runProgram } from './shared/runTool.mts';

/**
 * Voice prompts by the folder that plays them. Their file names differ in letters, digits and "_",
 * because Android ignores all else.
 */
const prompts: Record<string, Record<string, string>> = {
  'src/body-scan/capture/audio': {
    vbc_hold_this_pose: 'Hold this pose.',
    vbc_turn_right: 'Turn right.',
    vbc_turn_backwards: 'Turn backwards.',
    vbc_turn_right_again: 'Turn right again.',
  },
  'src/camera-workouts/screens/setup/leveler': { aiw_level_your_phone: 'Level your phone.' },
  'src/movement/capture/page': { brask_level_your_phone: 'Level your phone.' },
};

interface Note {
  hertz: number;
  /** The start in seconds. */
  from: number;
}

/** The chime: two bells, a fifth apart. */
const CHIME: readonly Note[] = [
  { hertz: 880, from: 0 },
  { hertz: 1320, from: 0.12 },
];
const bells: Record<string, readonly Note[]> = {
  'src/body-scan/capture/audio/vbc_chime': CHIME,
  'src/camera-workouts/trainer/sound/chime': CHIME,
  'src/camera-workouts/trainer/sound/ding_sound_6': [{ hertz: 1047, from: 0 }],
  'src/camera-workouts/trainer/sound/ding_sound_8': [{ hertz: 1568, from: 0 }],
  'src/movement/capture/audio/brask_chime': CHIME,
  'src/movement/capture/audio/brask_sound_camera_start': [{ hertz: 784, from: 0 }],
};

const RATE = 22_050;

function drawBells(notes: readonly Note[]): Buffer {
  const samples = Int16Array.from({ length: RATE * 0.9 }, (_, index) => {
    const loudness = notes.map(({ hertz, from }) => {
      const seconds = index / RATE - from;
      return seconds < 0 ? 0 : Math.sin(2 * Math.PI * hertz * seconds) * Math.exp(-6 * seconds);
    });
    return 12_000 * loudness.reduce((sum, one) => sum + one, 0);
  });
  return Buffer.from(samples.buffer);
}

async function run(program: string, args: string[]): Promise<void> {
  const { succeeded, output } = await runProgram(program, args);
  if (!succeeded) throw new Error(`${program} has failed: ${output}`);
}

const compress = (...args: string[]) =>
  run('lame', ['--quiet', '-m', 'm', '--cbr', '-b', '24', '--resample', '22.05', ...args]);

const directory = await mkdtemp(join(tmpdir(), 'prompts-'));
try {
  const spoken = join(directory, 'spoken.wav');
  for (const [folder, texts] of Object.entries(prompts)) {
    for (const [name, text] of Object.entries(texts)) {
      await run('espeak-ng', ['-v', 'en-us', '-s', '140', '-a', '180', '-w', spoken, text]);
      await compress(spoken, `${folder}/${name}.mp3`);
    }
  }

  const played = join(directory, 'chime.raw');
  for (const [name, notes] of Object.entries(bells)) {
    await writeFile(played, drawBells(notes));
    await compress('-r', '-s', '22.05', '--signed', '--little-endian', played, `${name}.mp3`);
  }
} finally {
  await rm(directory, { recursive: true });
}

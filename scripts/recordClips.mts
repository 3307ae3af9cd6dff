// Draws and plays the simulated media host's clips in Chromium, and records them.
// Run it after changing them here: `npx tsx scripts/recordClips.mts`.

import { writeFile } from 'node:fs/promises';

import { launchChromium } from '../tooling/browser/findChromium.mts';

const FILE = new URL('../simulator/cloud/services/mediaHost/recordings.json', import.meta.url);
const SECONDS = 6;

interface Scene {
  /** The colors of the sky, the sun, and three hills from far to near. */
  colors: string[];
  /** The notes in hertz, one a second. */
  notes: number[];
}

const scenes: Record<string, Scene> = {
  sunrise: {
    colors: ['#FBEBB7', '#FFCF36', '#8FE4C1', '#008673', '#00464F'],
    notes: [262, 330, 392],
  },
  moonrise: {
    colors: ['#232B62', '#FBEBB7', '#3F4B97', '#646EAC', '#808CB8'],
    notes: [220, 196, 165],
  },
  shore: {
    colors: ['#ebf6fa', '#FBEBB7', '#82c8e3', '#0087b4', '#004d6e'],
    notes: [294, 370, 440],
  },
  silent: { colors: ['#FFF3F2', '#FFB957', '#FFCFCF', '#FF7897', '#E31F64'], notes: [] },
};

/** Records a clip in the page. Answers it in Base64. */
async function record({ colors, notes, seconds }: Scene & { seconds: number }): Promise<string> {
  const canvas = Object.assign(document.createElement('canvas'), { width: 384, height: 216 });
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('This browser has no canvas.');
  const stream = canvas.captureStream(15);

  if (notes.length > 0) {
    const sound = new AudioContext();
    const output = new MediaStreamAudioDestinationNode(sound, { channelCount: 1 });
    const tone = new OscillatorNode(sound);
    const loudness = new GainNode(sound, { gain: 0 });
    for (let second = 0; second < seconds; second += 1) {
      tone.frequency.setValueAtTime(notes[second % notes.length] ?? 0, second);
      loudness.gain.setTargetAtTime(0.2, second, 0.01).setTargetAtTime(0, second + 0.1, 0.2);
    }
    tone.connect(loudness).connect(output);
    tone.start();
    for (const track of output.stream.getTracks()) stream.addTrack(track);
  }

  const [sky = '', sun = '', ...hills] = colors;
  const began = performance.now();
  setInterval(() => {
    const risen = (performance.now() - began) / 1000 / seconds;
    pen.fillStyle = sky;
    pen.fillRect(0, 0, 384, 216);
    pen.fillStyle = sun;
    pen.fill(new Path2D(`M240 ${130 - 80 * risen}a30 30 0 1 0 0-.1z`));
    for (const [index, color] of hills.entries()) {
      const bend = index % 2 === 0 ? -50 : 40;
      pen.fillStyle = color;
      pen.fill(new Path2D(`M0 ${128 + 30 * index}q96 ${bend} 192 0t192 0V216H0z`));
    }
  }, 1000 / 30);

  const recorder = new MediaRecorder(stream, {
    mimeType: notes.length > 0 ? 'video/webm;codecs=vp9,opus' : 'video/webm;codecs=vp9',
    videoBitsPerSecond: 24_000,
    audioBitsPerSecond: 8000,
  });
  const recording = await new Promise<Blob>((resolve) => {
    recorder.addEventListener('dataavailable', ({ data }) => resolve(data));
    recorder.start();
    setTimeout(() => recorder.stop(), seconds * 1000);
  });
  return btoa(String.fromCodePoint(...new Uint8Array(await recording.arrayBuffer())));
}

const browser = await launchChromium();
try {
  const recordings: Record<string, string> = {};
  for (const [name, scene] of Object.entries(scenes)) {
    const page = await browser.newPage();
    // A page can't play sounds before it has been clicked.
    await page.mouse.click(1, 1);
    recordings[name] = await page.evaluate(record, { ...scene, seconds: SECONDS });
    await page.close();
  }
  await writeFile(FILE, `${JSON.stringify(recordings, null, 2)}\n`);
} finally {
  await browser.close();
}

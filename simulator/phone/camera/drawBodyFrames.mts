// Draws the simulated camera's frames of a turning body, in Chromium. Run it after changing the
// figures here: `npx tsx simulator/phone/camera/drawBodyFrames.mts`.

import { writeFile } from 'node:fs/promises';

import { launchChromium } from '../../../tooling/browser/findChromium.mts';
import { type BodyPointName, type Place, placeBody } from './body.ts';

const FILE = new URL('./bodyFrames.json', import.meta.url);

/** How far the person has turned to show each side, and the body's tone. */
const sides = {
  frontImage: { turned: 0, tone: '#9C6CA6' },
  leftImage: { turned: 78, tone: '#814D8B' },
  backImage: { turned: 180, tone: '#715882' },
  rightImage: { turned: 282, tone: '#814D8B' },
};

interface Figure {
  body: Record<BodyPointName, Place>;
  tone: string;
}

/** Draws a figure in the page. Answers a JPEG in Base64. */
function draw({ body, tone }: Figure): string {
  const [width, height] = [180, 320];
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('This browser has no canvas.');

  pen.fillStyle = '#EDF2F2';
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#D3DEDB';
  pen.fillRect(0, 0.86 * height, width, height);

  Object.assign(pen, { fillStyle: tone, strokeStyle: tone, lineCap: 'round', lineJoin: 'round' });
  const lines: [thickness: number, ...names: BodyPointName[]][] = [
    [12, 'top', 'neck'],
    [20, 'rightShoulder', 'leftShoulder', 'leftHip', 'rightHip', 'rightShoulder'],
    [12, 'rightShoulder', 'rightElbow', 'rightWrist'],
    [12, 'leftShoulder', 'leftElbow', 'leftWrist'],
    [18, 'rightHip', 'rightKnee', 'rightAnkle'],
    [18, 'leftHip', 'leftKnee', 'leftAnkle'],
  ];
  for (const [thickness, ...names] of lines) {
    pen.lineWidth = thickness;
    pen.beginPath();
    for (const name of names) pen.lineTo(body[name][0] * width, body[name][1] * height);
    pen.stroke();
    if (names[0] === names.at(-1)) pen.fill();
  }
  const [x, y] = body.top;
  pen.beginPath();
  pen.arc(x * width, y * height, 16, 0, 2 * Math.PI);
  pen.fill();
  return canvas.toDataURL('image/jpeg', 0.6).replace(/^.*,/, '');
}

const browser = await launchChromium();
const page = await browser.newPage();
// The compiler names functions with a helper that the page lacks.
await page.evaluate('globalThis.__name = (value) => value');

const frames: Record<string, string> = {};
for (const [name, { turned, tone }] of Object.entries(sides)) {
  const body = placeBody({ pose: 'ready', turned, bent: 0 });
  frames[name] = await page.evaluate(draw, { body, tone });
}
await browser.close();
await writeFile(FILE, `${JSON.stringify(frames, null, 2)}\n`);

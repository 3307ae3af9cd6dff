/*
 * Draws the still pictures for films about the bedside device. `drawBedsideTip` finds a ground and
 * a scene by the film's name, colors the scene with the tones of "sleep" and has `drawCanvas`
 * frame it. The scenes are plain strings of shapes in which later ones cover earlier ones, so a
 * background such as the sun or the floor has to come before the device.
 */
import { drawCanvas } from './drawCanvas';
import { LINE, moon } from './things';
import { type Ground, type Tones, tonesOf } from './tones';

// Tips for the bedside device, on a canvas of 240 by 180 with room on both sides. All stands on the
// line at 150, and a play button covers the middle.

const MORNING: Ground = ['#FBEBB7', '#fff'];
const NIGHT: Ground = ['#232B62', '#3F4B97'];

/**
 * Scales a thing around its own 0, 0 and then moves that point to x, y. As the device has its foot
 * at 0, 0, `at(208, 150, 1.1, …)` keeps it on the line at any scale; here it is 93.5 high and
 * reaches up to 56.5.
 */
const at = (x: number, y: number, scale: number, thing: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${thing}</g>`;

/** The device is 85 high, with its foot at 0, 0. */
const device = ({ dark, accent }: Tones) => `
  <rect x="-40" y="-85" width="80" height="85" rx="28" fill="${dark}"/>
  <path d="M-12-85h22q13 9 13 28v29q0 19-13 28h-22a28 28 0 0 1-28-28v-29a28 28 0 0 1 28-28z" fill="#fff"/>
  <circle cx="-8" cy="-47" r="22" fill="${accent}"/>
  <circle cx="-8" cy="-47" r="13" fill="#FFCF36"/>`;

/**
 * Runs from edge to edge at a ratio of 16 to 9: `drawCanvas` then shows a width of 320 around 120,
 * which is -40 to 280.
 */
const floor = (color: string) => `<path d="M-40 150H280" stroke="${color}" stroke-width="5"/>`;

/** The upper half of the sun, above the line. */
const sun = (color: string) => `
  <path d="M-22 150a40 40 0 0 1 80 0z" fill="${color}"/>
  <path d="M18 96V80M-20 112L-32 100M56 112L68 100" ${LINE} stroke="${color}" stroke-width="8"/>`;

/**
 * The bed and the bedside table have their own feet on 150, so there is no floor line. The table's
 * top begins at 100, and the device stands at 101 so that no gap shows.
 */
const place = (tones: Tones) => `
  <rect x="-26" y="112" width="136" height="24" rx="6" fill="${tones.dark}"/>
  <path d="M-16 134V150M100 134V150" ${LINE} stroke="${tones.dark}" stroke-width="8"/>
  <rect x="-22" y="98" width="40" height="14" rx="7" fill="#fff"/>
  <circle cx="4" cy="90" r="12" fill="${tones.accent}"/>
  <path d="M18 112q0-28 26-28h38q24 0 24 28z" fill="${tones.main}"/>
  <rect x="180" y="104" width="56" height="46" rx="5" fill="${tones.main}"/>
  <rect x="174" y="100" width="68" height="9" rx="4" fill="${tones.light}"/>
  ${at(208, 101, 0.7, device(tones))}`;

const wakeUpLight = (tones: Tones) => `
  ${sun('#FFB957')}${floor(tones.dark)}
  <circle cx="200" cy="98" r="66" fill="#fff" opacity=".6"/>
  ${at(208, 150, 1.1, device(tones))}`;

/** The night goes up and down, and the alarm comes when sleep is light. */
const smartAlarm = ({ dark }: Tones) => `
  <path d="M-24 66q22 0 30 34t30 34 30-34 30-34 30 34 30 34q26 0 32-54" ${LINE} stroke="${dark}" stroke-width="9"/>
  <path d="M182 34L170 46M240 34L252 46" ${LINE} stroke="#FFB957" stroke-width="10"/>
  <circle cx="211" cy="74" r="38" fill="#FFB957"/>
  <circle cx="211" cy="74" r="27" fill="#fff"/>
  <path d="M211 58V74L222 81" ${LINE} stroke="#3F4B97" stroke-width="6"/>`;

/**
 * The two strokes at 162 and 172 lie below the floor line, under the sun, like its reflection.
 */
const sunsetLight = (tones: Tones) => `
  ${sun('#FF7897')}${floor(tones.dark)}
  <path d="M-14 162H50M2 172H34" ${LINE} stroke="#FF7897" stroke-width="5"/>
  ${at(208, 150, 1.1, device(tones))}`;

/** A smart speaker that answers. */
const sayra = (tones: Tones) => `
  <path d="M-16 118a34 30 0 0 1 68 0v12a34 22 0 0 1-68 0z" fill="#0087b4"/>
  <path d="M-4 138q22 10 44 0" ${LINE} stroke="${tones.accent}" stroke-width="5"/>
  <path d="M6 26H58a14 14 0 0 1 14 14V56a14 14 0 0 1-14 14H38L22 82V70H6A14 14 0 0 1-8 56V40A14 14 0 0 1 6 26z" fill="#fff"/>
  <path d="M10 48H54" ${LINE} stroke="${tones.dark}" stroke-width="7" stroke-dasharray="1 20"/>
  ${at(208, 150, 1.1, device(tones))}`;

/**
 * Seven bars grow up from 150, 42 apart. The fifth (`day` 4) is the highest and has the accent
 * color: it begins at x 148 and y 62. The moon is made for a whole canvas, so it is shrunk to fit
 * above the bars on the left.
 */
const nights = (tones: Tones) => `
  ${[54, 72, 40, 64, 88, 58, 78]
    .map((height, day) => {
      const color = day === 4 ? tones.accent : tones.main;
      return `<rect x="${-20 + 42 * day}" y="${150 - height}" width="26" height="${height}" rx="8" fill="${color}"/>`;
    })
    .join('')}
  ${at(-46, -4, 0.56, moon(tones))}`;

const TIPS = new Map<string, readonly [Ground, (tones: Tones) => string]>([
  ['BedsidePlace', [NIGHT, place]],
  ['BedsideWakeUpLight', [MORNING, wakeUpLight]],
  ['BedsideSmartAlarm', [MORNING, smartAlarm]],
  ['BedsideSunsetLight', [NIGHT, sunsetLight]],
  ['BedsideSayra', [NIGHT, sayra]],
  ['BedsideNights', [NIGHT, nights]],
]);

/** The picture for a film of `FilmName`. */
export function drawBedsideTip(name: string, ratio: number): string | undefined {
  // An unknown name leaves both parts undefined, and the function then returns undefined instead
  // of a picture.
  const [ground, draw] = TIPS.get(name) ?? [];
  return ground && draw && drawCanvas(ratio, ground, draw(tonesOf('sleep')));
}

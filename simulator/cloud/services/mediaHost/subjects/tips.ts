import { drawCanvas } from './drawCanvas';
import { type Tones, tonesOf } from './tones';

// What to get ready before a body scan, on a canvas of 240 by 180. All stands on the line at 150.

const LINE = 'fill="none" stroke-linecap="round" stroke-linejoin="round"';

const BUILDS = {
  female: { shoulder: 13, waist: 9, hip: 14 },
  male: { shoulder: 16, waist: 11, hip: 12 },
};

type Build = keyof typeof BUILDS;

interface PersonOptions {
  x?: number;
  scale?: number;
  /** How far the hands are from the hips. */
  reach?: number;
  clothes?: string;
}

/** A person as one flat shape, 120 high, seen from the front. */
function person(build: Build, { main }: Tones, options: PersonOptions = {}): string {
  const { x = 120, scale = 1, reach = 10, clothes } = options;
  const { shoulder, waist, hip } = BUILDS[build];
  const sides = [-1, 1].map(
    (side) =>
      `<path d="M${side * shoulder}-94L${side * (shoulder + 0.7 * reach)}-74L${side * (shoulder + reach)}-54" stroke-width="7"/>
       <path d="M${side * 8}-52L${side * 9}-6" stroke-width="11"/>`,
  );
  const top = `<path d="M${-shoulder}-90H${shoulder}L${waist + 1}-76H${-waist - 1}z" fill="${clothes}"/>`;
  const worn = `
    ${build === 'female' ? top : ''}
    <path d="M${-hip}-62H${hip}L${hip + 1}-36H3L0-46-3-36H${-hip - 1}z" fill="${clothes}" stroke="${clothes}" stroke-width="3" stroke-linejoin="round"/>`;
  return `<g transform="translate(${x} 150) scale(${scale})">
    <circle cy="-110" r="10" fill="${main}"/>
    <path d="M-4-104H4V-96H${shoulder}L${waist}-72 ${hip}-52H${-hip}L${-waist}-72 ${-shoulder}-96H-4z" fill="${main}" stroke="${main}" stroke-width="4" stroke-linejoin="round"/>
    <g ${LINE} stroke="${main}">${sides.join('')}</g>
    ${clothes ? worn : ''}</g>`;
}

type Tip = (build: Build) => (tones: Tones) => string;

const clothing: Tip = (build) => (tones) => person(build, tones, { clothes: tones.dark });

/** Head, neck and shoulders, with the hair tied up. */
const hair: Tip =
  () =>
  ({ main, dark, accent }) =>
    `
    <circle cx="120" cy="24" r="14" fill="${dark}"/>
    <path d="M110 37h20" ${LINE} stroke="${accent}" stroke-width="6"/>
    <path d="M62 150q0-38 38-42 8-2 8-12V84h24v12q0 10 8 12 38 4 38 42z" fill="${main}"/>
    <circle cx="120" cy="68" r="29" fill="${main}"/>
    <path d="M91 68a29 29 0 0 1 58 0q-10-16-29-16T91 68z" fill="${dark}"/>
    <path d="M84 126h72" ${LINE} stroke="${accent}" stroke-width="5"/>`;

/** Light that comes from the front. */
const lighting: Tip = (build) => (tones) =>
  `
  <path d="M74 56L176 20V150z" fill="${tones.accent}" opacity=".4"/>
  ${person(build, tones, { x: 160, scale: 0.94 })}
  <path d="M62 66V146M48 148H76" ${LINE} stroke="${tones.dark}" stroke-width="6"/>
  <path d="M50 38l30 12-10 26-30-12z" fill="${tones.dark}" stroke="${tones.dark}" stroke-width="4" stroke-linejoin="round"/>
  <path d="M81 51L71 75" ${LINE} stroke="${tones.accent}" stroke-width="7"/>`;

/** The phone at hip height, some steps away. */
const placement: Tip = (build) => (tones) =>
  `
  ${person(build, tones, { x: 168, scale: 0.94 })}
  <path d="M76 92H146" ${LINE} stroke="${tones.accent}" stroke-width="4" stroke-dasharray="1 9"/>
  <path d="M50 112V148M84 112V148" ${LINE} stroke="${tones.dark}" stroke-width="6"/>
  <rect x="40" y="106" width="54" height="8" rx="4" fill="${tones.dark}"/>
  <path d="M60 101L67 76" ${LINE} stroke="#232F3E" stroke-width="9"/>
  <path d="M98 148h8M114 148h8M130 148h8" ${LINE} stroke="${tones.accent}" stroke-width="5"/>`;

const volume: Tip =
  () =>
  ({ main, accent }) =>
    `
    <rect x="90" y="26" width="60" height="124" rx="10" fill="#232F3E"/>
    <rect x="95" y="33" width="50" height="110" rx="5" fill="${main}"/>
    <path d="M104 80h9l13-11v38l-13-11h-9z" fill="#fff" stroke="#fff" stroke-width="3" stroke-linejoin="round"/>
    <path d="M134 80q5 8 0 16" ${LINE} stroke="#fff" stroke-width="4"/>
    <path d="M164 70q10 18 0 36M178 58q16 30 0 60M76 70q-10 18 0 36M62 58q-16 30 0 60" ${LINE} stroke="${accent}" stroke-width="6"/>`;

/** The pose with the arms away from the body. An arrow leads around it. */
const position: Tip = (build) => (tones) =>
  `
  <path d="M66 130q4-16 54-16 34 0 46 8" ${LINE} stroke="${tones.accent}" stroke-width="6"/>
  ${person(build, tones, { reach: 22 })}
  <path d="M66 130q4 22 54 22 34 0 50-15M154 137H170L168 152" ${LINE} stroke="${tones.accent}" stroke-width="6"/>`;

const TIPS = new Map(Object.entries({ clothing, hair, lighting, placement, volume, position }));

/** The name of a tip's picture, such as "body-tip-hair" or "body-tip-hair-male". */
const NAME = /^body-tip-(\w+?)(?:-(\w+))?$/;

/**
 * The narrowest drawing that keeps room on all sides. A small phone's page has little height, and
 * cuts off the rest.
 */
const LEAST_WIDTH = 232;

/**
 * Draws a tip as high as a phone's page, with the page's ground color. The page cuts it to the
 * space that is left.
 */
export function drawTip(name: string): string | undefined {
  const [, about = '', build] = NAME.exec(name) ?? [];
  const draw = TIPS.get(about)?.(build === 'male' ? 'male' : 'female');
  const tones = tonesOf(name);
  return draw && drawCanvas(3 / 4, ['#fff', tones.grounds[0][0]], draw(tones), LEAST_WIDTH);
}

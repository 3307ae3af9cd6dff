import { Refusal } from '../../serving/answers';
import { drawLandscape } from '../mediaHost/drawLandscape';

export const INSIGHTS_HOST = 'insights.simulated.test';

export const insightPicture = (name: string) => `https://${INSIGHTS_HOST}/pictures/${name}`;

export const PICTURE_STATES = ['good', 'broken', 'missing'] as const;
export type PictureState = (typeof PICTURE_STATES)[number];

const outline = (path: string, color: string) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>`;

const MOON = outline('M12 3a6 6 0 0 0 9 9 9 9 0 1 1-9-9Z', '#545C90');
const PULSE = outline('M2 12h4l3-8 6 16 3-8h4', '#E31F64');

/** A disc that the edge of the screen cuts off. */
const hero = (tint: string, shape: string): [string, string] => [
  '0 0 60 120',
  `<circle cx="56" cy="56" r="52" fill="${tint}"/><g transform="translate(17 39) scale(1.4)">${shape}</g>`,
];
const icon = (shape: string): [string, string] => ['0 0 24 24', shape];

const PICTURES = new Map(
  Object.entries({
    sleep: icon(MOON),
    asleep_up_f771a41d: icon(MOON),
    activity: icon(PULSE),
    up: icon('<path d="M12 2 23 22H1Z" fill="#006A63"/>'),
    down: icon('<path d="M12 22 23 2H1Z" fill="#006A63"/>'),
    sleep_hero: hero('#E6E8F0', MOON),
    activity_hero: hero('#FFF3F2', PULSE),
  }),
);

function draw(name: string): string | undefined {
  if (name.endsWith('_landscape')) return drawLandscape(name, 4 / 3);
  const [viewBox, shapes] = PICTURES.get(name) ?? [];
  return shapes && `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}">${shapes}</svg>`;
}

export function answerPicture(state: PictureState, name = ''): Response {
  const picture = draw(name);
  if (!picture || state === 'missing') throw new Refusal(404, 'There is no such file.');
  const sent = state === 'broken' ? picture.slice(0, picture.length / 2) : picture;
  return new Response(sent, { headers: { 'content-type': 'image/svg+xml' } });
}

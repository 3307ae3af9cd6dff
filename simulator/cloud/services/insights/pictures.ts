import { Refusal } from '../../serving/answers';
import { drawLandscape } from '../mediaHost/drawLandscape';

export const INSIGHTS_HOST = 'insights.simulated.test';

export const insightPicture = (name: string) => `https://${INSIGHTS_HOST}/pictures/${name}`;

const MOON = '<path d="M12 3a6 6 0 0 0 9 9 9 9 0 1 1-9-9Z" fill="#5560b8"/>';
const PULSE =
  '<path d="M2 12h4l3-8 6 16 3-8h4" fill="none" stroke="#d9573f" stroke-width="2" stroke-linejoin="round"/>';
const hero = (tint: string, icon: string): [string, string] => [
  '0 0 60 120',
  `<circle cx="56" cy="56" r="52" fill="${tint}"/><g transform="translate(16 38) scale(1.5)">${icon}</g>`,
];
const icon = (shape: string): [string, string] => ['0 0 24 24', shape];

const PICTURES = new Map(
  Object.entries({
    sleep: icon(MOON),
    asleep_up_f771a41d: icon(MOON),
    activity: icon(PULSE),
    up: icon('<path d="M12 2 23 22H1Z" fill="#1d7a62"/>'),
    down: icon('<path d="M12 22 23 2H1Z" fill="#1d7a62"/>'),
    sleep_hero: hero('#e6e8f8', MOON),
    activity_hero: hero('#fde9e3', PULSE),
  }),
);

export function answerPicture(name = ''): Response {
  const [viewBox, shapes] = PICTURES.get(name) ?? [];
  if (!shapes && name !== 'landscape') throw new Refusal(404, 'There is no such file.');
  const picture = shapes
    ? `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}">${shapes}</svg>`
    : drawLandscape('sleep', 2);
  return new Response(picture, { headers: { 'content-type': 'image/svg+xml' } });
}

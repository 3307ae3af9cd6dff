import { drawTable, type Thing } from './drawTable';
import * as things from './things';

/**
 * What the words of a recipe's name stand for. The first match is shown, so no dish shows what it
 * lacks.
 */
const DISHES: readonly (readonly [words: RegExp, thing: string])[] = [
  [/salmon|fish|\bcod\b|tuna|trout|herring|shrimp|prawn/, things.fish],
  [/beef|steak|pork|lamb|chicken|turkey|meat/, things.steak],
  [/egg(?!plant)|omelet|frittata|shakshuka/, things.egg],
  [/berr|smoothie|porridge|\boat|muesli|granola/, things.berries],
  [/toast|bread|sandwich|wrap|pizza|muffin|pancake/, things.bread],
  [/cheese|feta|halloumi|mozzarella/, things.cheese],
  [/bean|lentil|chickpea|chili|hummus|dal/, things.beans],
  [/soup|stew|curry|pasta|noodle|\brice|risotto|sauce/, things.pot],
  [/avocado|guacamole/, things.avocado],
  [/\btea\b|coffee|cocoa|latte/, things.cup],
  [/apple|fruit|crumble|sweets/, things.apple],
  [/water/, things.glass],
  [/dinner/, things.cloche],
];

const SIDES = [things.tomato, things.carrot, things.broccoli, things.beet] as const;

const TONES = [
  ['#FBEBB7', '#FFB957'],
  ['#D2F7E7', '#8FE4C1'],
  ['#FFF3F2', '#FFCFCF'],
  ['#ebf6fa', '#82c8e3'],
] as const;

const HEIGHT = 180;
/** The distance between the middles of two things. */
const STEP = 96;

/** A recipe's dish, as the text of a vector picture, for names that begin with "food". */
export function drawDish(name: string, ratio: number): string | undefined {
  if (!name.startsWith('food')) return undefined;

  const letters = name.split('').reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  const [wall, top] = TONES[letters % TONES.length] ?? TONES[0];
  // Dishes of the same tone differ in what lies beside them.
  const first = Math.floor(letters / TONES.length);
  const side = (step: number) => SIDES[(first + step) % SIDES.length] ?? SIDES[0];
  const dish = DISHES.find(([words]) => words.test(name))?.[1] ?? things.salad;
  const width = Math.round(HEIGHT * ratio);
  const middle = width / 2;
  const all: Thing[] = [
    [side(0), middle - STEP],
    [side(1), middle + STEP],
    [dish, middle, 1.15],
  ];
  return drawTable({
    width,
    height: HEIGHT,
    wall,
    top,
    things: ratio < 1.5 ? all.slice(2) : all,
  });
}

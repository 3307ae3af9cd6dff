import * as bodies from './bodies';
import { drawCanvas } from './drawCanvas';
import { camera } from './things';
import { tonesOf } from './tones';

/**
 * What the clips of a camera workout show, and what is said in them. Their names have several parts:
 * "lena--rep_counting--squat_front--half_way--A". The first that fits is shown.
 */
const SCENES = [
  [/--good_morning/, bodies.forwardBend, 'Now good mornings. Keep your back straight.'],
  [/--jump_squat/, bodies.starJump, 'Now jump squats. Land softly.'],
  [/--squat/, bodies.squat, 'Now squats. Keep your heels on the floor.'],
  [/push_?up/, bodies.plank, 'Now push-ups. Keep your body in one line.'],
  [/--out_of_frame/, camera(bodies.walker), 'Step back until your phone sees all of you.'],
  [/--(waiting|rest)/, bodies.seated, 'Take a short break.'],
  [/complete|round_end|outro/, bodies.starJump, 'Well done!'],
  [/--warmup/, bodies.lunge, "Let's warm up."],
  [/--cooldown/, bodies.sideBend, 'Stretch, and let your breath slow down.'],
  [/./, bodies.starJump, "Let's move!"],
] as const;

const findScene = (name: string) =>
  name.includes('--') ? SCENES.find(([words]) => words.test(name)) : undefined;

export const readTrainer = (name: string): string | undefined => findScene(name)?.[2];

/** A trainer on a mat, always in the same room. */
export function drawTrainer(name: string, ratio: number): string | undefined {
  const [, draw] = findScene(name) ?? [];
  const tones = tonesOf('activity');
  const mat = `<rect x="48" y="147" width="144" height="7" rx="3.5" fill="${tones.light}"/>`;
  return draw && drawCanvas(ratio, tones.grounds[0], mat + draw(tones));
}

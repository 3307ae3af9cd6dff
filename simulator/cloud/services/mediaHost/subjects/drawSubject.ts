/*
 * Chooses a drawing for a picture's name and frames it. Tips for body scans are tried first; then
 * the first matching row of `SUBJECTS` supplies one or more drawings. A number taken from the name
 * picks the drawing and its ground, so the same name gives the same picture again. Rows higher up
 * win, so a new pattern can take names away from those below it.
 */
import * as food from '../food/things';
import * as bodies from './bodies';
import { drawCanvas } from './drawCanvas';
import * as things from './things';
import { drawTip } from './tips';
import { type Tones, tonesOf } from './tones';

type Draw = (tones: Tones) => string;

/**
 * Fits a finished dish into the list of drawings. It ignores the tones and stands at the middle,
 * on the line at 150.
 */
const served = (dish: string) => () => food.place(dish, 120, 150, 1.1);

/**
 * What the words of a name stand for. The first match is shown. If it has several drawings, they
 * take turns.
 */
const SUBJECTS: readonly (readonly [words: RegExp, first: Draw, ...others: Draw[]])[] = [
  [/^charging$/, things.charging],
  [/^heart$/, things.heart],

  // Workouts, by their kind:
  [/camera/, things.camera(bodies.starJump), things.camera(bodies.squat)],
  [/yoga/, bodies.tree, bodies.warrior, bodies.downwardDog, bodies.seated],
  [/pilates/, bodies.vSit, bodies.plank],
  [/hiit|every-day/, bodies.starJump, bodies.squat],
  [/running/, bodies.runner, things.shoe],
  [/walking/, bodies.walker, things.stairs],
  [/weightlifting/, bodies.lifter, things.dumbbell],
  [/functional/, things.kettlebell, bodies.lunge],
  [/dancing|disco/, bodies.dancer, bodies.swing],
  [/boxing/, bodies.boxer, bodies.guard],
  [/stretch/, bodies.sideBend, bodies.forwardBend],

  // Exercises:
  [/squat/, bodies.squat],
  [/lunge/, bodies.lunge],
  [/reach|wall-slide/, bodies.reach],
  [/bend|hinge/, bodies.forwardBend],
  [/single-leg|figure-four|stability/, bodies.tree],
  [/mobility/, bodies.sideBend],
  [/posture/, bodies.walker],
  [/arm-circle/, bodies.starJump],
  [/plank|bird-dog/, bodies.plank],
  [/dead-bug/, bodies.vSit],
  [/calf|ankle|heel/, bodies.walker],

  // Habits:
  [/steps/, things.shoe],
  [/stairs/, things.stairs],
  [/strong/, things.dumbbell],
  [/hours/, things.clock],
  [/screen/, things.phoneAside],
  [/coffee/, served(food.cup)],
  [/lunch/, served(food.salad)],
  [/three-good/, things.list],
  [/thank/, things.thanks],
  [/pause|talk/, things.pause],
  [/friend/, things.call],

  // Sounds, stories and exercises for calm:
  [/shore|river|harbour/, things.waves],
  [/-rain|storm/, things.rain],
  [/wind$/, things.wind],
  [/woods|birds/, things.trees],
  [/story|train|library/, things.book],
  [/breath|count-to/, things.breath],
  [/square/, things.square],
  [/moment|let-go|one-thing|kind/, bodies.seated],
  [/bedroom|window|cool|start-the-day/, things.window],
  [/light/, things.lamp],
  [/wake|head-to-toe/, things.bed],
  [/night/, things.moon],
];

/** The text of a vector picture that shows its subject, or nothing for another name. */
export function drawSubject(name: string, ratio: number): string | undefined {
  // Has to come first, since "body-tip-lighting" would also match `/light/` below. A tip has its
  // own shape and ignores `ratio`.
  const tip = drawTip(name);
  if (tip) return tip;
  const [, ...drawings] = SUBJECTS.find(([words]) => words.test(name)) ?? [];
  if (drawings.length === 0) return undefined;

  // Gives a name without a number a steady turn: "mind-yoga" adds up to 901, which picks drawing 1
  // of 4, `warrior`.
  const letters = name.split('').reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  // A number at the end counts instead. "activity-yoga-3" shows the fourth pose, `seated`, in
  // round 0; "activity-yoga-4" starts again with `tree`, but in round 1.
  const turn = Number(/-(\d+)$/.exec(name)?.[1] ?? letters);
  const round = Math.floor(turn / drawings.length);
  const tones = tonesOf(name);
  // Each full round of drawings moves on to the next ground, so a pose that returns can look
  // different.
  const ground = tones.grounds[round % tones.grounds.length] ?? tones.grounds[0];
  return drawCanvas(ratio, ground, drawings[turn % drawings.length]?.(tones) ?? '');
}

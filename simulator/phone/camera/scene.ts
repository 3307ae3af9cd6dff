import { simulatedState } from '#simulator/state';

import { phoneStand } from '../modules/phoneStand';
import { type BodyPointName, bodyPointNames, type Place, placeBody, type Pose } from './body';

/** Where the person stands. "halfOut" cuts off the feet, "tooClose" the head as well. */
export type Standing = 'inFrame' | 'halfOut' | 'tooClose' | 'gone';

/** The side of the body that the camera sees. */
export type Side = 'front' | 'left' | 'back' | 'right';

export interface ScenePoint {
  name: BodyPointName;
  place: Place;
  /** How sure the detector is, from 0 to 1. */
  confidence: number;
}

export interface Scene {
  standing: Standing;
  points: readonly ScenePoint[];
  pose: Pose;
  /** How far the person has turned to their right since they came, in degrees. */
  turned: number;
  /** The side that the camera sees. Null while the person is between two sides. */
  facing: Side | null;
  /** The light, from 0, dark, to 1. */
  light: number;
  /** How many times the knees have been bent fully and straightened again. */
  bendsDone: number;
  /** When the counted bends began. */
  bendsBeganAt: number;
  /** How severe each fault is in every bend. */
  severities: readonly number[];
}

interface Moment<Value> {
  at: number;
  value: Value;
}

interface Turn {
  at: number;
  from: number;
  to: number;
  ms: number;
}

interface Bends {
  at: number;
  times: number;
  everyMs: number;
  severities: readonly number[];
}

/** What happens in front of the camera, and when. */
interface Play {
  stands: readonly Moment<Standing>[];
  poses: readonly Moment<Pose>[];
  turn: Turn;
  bends: Bends;
  coveredUntil: number;
}

const NO_TURN: Turn = { at: 0, from: 0, to: 0, ms: 0 };
const FILM_BEND_MS = 2000;
const NO_BENDS: Bends = { at: 0, times: 0, everyMs: 1, severities: [] };

const play = simulatedState<Play>(
  'phone.scene',
  () => ({ stands: [], poses: [], turn: NO_TURN, bends: NO_BENDS, coveredUntil: 0 }),
  { fleeting: true },
);

/** A stored film that the camera sees in place of the room: somebody exercises in it. */
const film = simulatedState<{ play: Play; until: number } | null>('phone.scene.film', () => null, {
  fleeting: true,
});

export function showFilm(ms: number): void {
  const at = Date.now();
  const bends = { at, times: Math.ceil(ms / FILM_BEND_MS), everyMs: FILM_BEND_MS, severities: [] };
  const stands = [{ at, value: 'inFrame' as const }];
  film.set({
    until: at + ms,
    play: { stands, poses: [], turn: NO_TURN, bends, coveredUntil: 0 },
  });
}

export const changePlay = (change: Partial<Play>) =>
  play.update((before) => ({ ...before, ...change }));

function latest<Value>(moments: readonly Moment<Value>[], now: number, before: Value): Value {
  return moments.findLast(({ at }) => at <= now)?.value ?? before;
}

const progress = (from: number, ms: number, now: number) =>
  ms === 0 ? 1 : Math.min(1, Math.max(0, (now - from) / ms));

const SIDES: readonly Side[] = ['front', 'left', 'back', 'right'];
const SIDE_TOLERANCE = 20;

export const angleOf = (side: Side) => SIDES.indexOf(side) * 90;

function sideAt(turned: number): Side | null {
  const quarter = Math.round(turned / 90);
  if (Math.abs(turned - quarter * 90) > SIDE_TOLERANCE) return null;
  return SIDES[((quarter % 4) + 4) % 4] ?? null;
}

const FRAMINGS: Record<Standing, (place: Place) => Place> = {
  // This is far enough away for the frame that an application draws below its close button.
  inFrame: ([x, y]) => [0.5 + 0.92 * (x - 0.5), 0.1 + 0.92 * y],
  gone: (place) => place,
  halfOut: ([x, y]) => [x, y + 0.25],
  tooClose: ([x, y]) => [0.5 + 1.6 * (x - 0.5), 0.5 + 1.6 * (y - 0.5)],
};

const CERTAIN = 0.95;

const isInPicture = ([x, y]: Place) => x >= 0 && x <= 1 && y >= 0 && y <= 1;

/** What the camera sees at that moment. The answer is always the same. */
export function sceneAt(now: number): Scene {
  const shown = film.get();
  const isFilm = shown !== null && now < shown.until;
  const { stands, poses, turn, bends, coveredUntil } = isFilm ? shown.play : play.get();
  const isHidden = !isFilm && phoneStand.isLying(now);
  const standing = isHidden ? 'gone' : latest(stands, now, 'gone');
  const pose = latest(poses, now, 'standing');
  const turned = turn.from + (turn.to - turn.from) * progress(turn.at, turn.ms, now);
  const light = now < coveredUntil ? 0 : 1;

  const bending = bends.times * progress(bends.at, bends.times * bends.everyMs, now);
  const body = placeBody({ pose, turned, bent: Math.sin(Math.PI * bending) ** 2 });

  const points = bodyPointNames.map((name): ScenePoint => {
    const place = FRAMINGS[standing](body[name]);
    const isSeen = light > 0 && standing !== 'gone' && isInPicture(place);
    return { name, place, confidence: isSeen ? CERTAIN : 0 };
  });

  return {
    standing,
    points,
    pose,
    turned,
    facing: sideAt(turned),
    light,
    bendsDone: Math.floor(bending),
    bendsBeganAt: bends.at,
    severities: bends.severities,
  };
}

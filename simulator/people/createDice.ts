import type { DateTime } from 'luxon';

/** Gives the next number from `least` up to `most`. */
export type Dice = (least: number, most: number) => number;

/**
 * Dice that fall the same way on every machine. Each topic has its own, so that a new kind of
 * data doesn't change the figures of the others.
 */
export function createDice(topic: string, personId: string, day: DateTime): Dice {
  let state = 0x811c9dc5;
  for (const letter of `${topic} ${personId} ${day.year}-${day.month}-${day.day}`) {
    state = Math.imul(state ^ letter.charCodeAt(0), 0x01000193);
  }

  return (least, most) => {
    state = (state + 0x9e3779b9) | 0;
    let bits = Math.imul(state ^ (state >>> 16), 0x85ebca6b);
    bits = Math.imul(bits ^ (bits >>> 13), 0xc2b2ae35);
    return least + (((bits ^ (bits >>> 16)) >>> 0) / 2 ** 32) * (most - least);
  };
}

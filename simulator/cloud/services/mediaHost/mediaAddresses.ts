import type recordings from './recordings.json';

export const MEDIA_HOST = 'media.simulated.test';

/** These names stand for something that goes wrong: a 404, a wait, a file that is cut off. */
type Mishap = 'missing' | 'slow' | 'broken';

export type ClipName = keyof typeof recordings;

/** Where the media host has its files: for tests, the gallery and the answers of other services. */
export const mediaAddresses = {
  /**
   * `ratio` times as wide as high. "charging" shows a band on its charger, and "heart" a heart;
   * one that begins with "logo" has initials. Any other name has a landscape of its own.
   * One that begins with "sleep", "activity", "mind" or "body" is in that subject's tones, and one
   * that begins with "food" shows a dish.
   */
  picture: (name: Mishap | (string & {}), ratio = 16 / 9) =>
    `https://${MEDIA_HOST}/pictures/${encodeURIComponent(name)}.svg?ratio=${Number(ratio.toFixed(4))}`,

  /**
   * Six seconds, unless told otherwise. A `ClipName` is a recording that goes round, and all but
   * "silent" have sound. Any other name shows the picture of that name, and one of several parts, such
   * as "lena--rest--squat_front", a card that tells them.
   */
  clip: (name: ClipName | Mishap | (string & {}), seconds?: number) =>
    `https://${MEDIA_HOST}/clips/${encodeURIComponent(name)}${seconds === undefined ? '' : `-${seconds}s`}.mp4`,

  /** Only "sunrise" and the cards have any. */
  captions: (name: ClipName | (string & {})) =>
    `https://${MEDIA_HOST}/captions/${encodeURIComponent(name)}.vtt`,
};

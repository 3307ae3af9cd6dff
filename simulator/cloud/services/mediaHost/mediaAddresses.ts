import type recordings from './recordings.json';

export const MEDIA_HOST = 'media.simulated.test';

/** These names stand for something that goes wrong: a 404, a wait, a file that is cut off. */
type Mishap = 'missing' | 'slow' | 'broken';

export type ClipName = keyof typeof recordings;

/** Where the media host has its files: for tests, the gallery and the answers of other services. */
export const mediaAddresses = {
  /**
   * `ratio` times as wide as high. It shows what its name tells of: "charging" a band on its charger,
   * "activity-yoga-3" a pose of yoga, and "activity-yoga-4" another; `subjects/drawSubject.ts` has all.
   * One that begins with "logo" has initials, with "food" a dish. Any other name has a landscape of
   * its own. "sleep", "activity", "mind" or "body" at the beginning gives it that subject's tones.
   */
  picture: (name: Mishap | (string & {}), ratio = 16 / 9) =>
    `https://${MEDIA_HOST}/pictures/${encodeURIComponent(name)}.svg?ratio=${Number(ratio.toFixed(4))}`,

  /**
   * Six seconds, unless told otherwise. A `ClipName` is a recording that goes round, and all but
   * "silent" have sound. Any other name shows the picture of that name, and one of several parts, such
   * as "lena--rest--squat_front", the trainer of a camera workout.
   */
  clip: (name: ClipName | Mishap | (string & {}), seconds?: number) =>
    `https://${MEDIA_HOST}/clips/${encodeURIComponent(name)}${seconds === undefined ? '' : `-${seconds}s`}.mp4`,

  /** The captions of a clip. Only "sunrise" and the trainers' clips have any. */
  captions: (name: ClipName | (string & {})) =>
    `https://${MEDIA_HOST}/captions/${encodeURIComponent(name)}.vtt`,
};

import { encode } from 'js-base64';

import { drawLandscape } from './drawLandscape';
import { drawLogo } from './drawLogo';
import { drawDish } from './food/drawDish';
// These recordings were made by scripts/recordClips.mts.
import recordings from './recordings.json';
import { drawBedsideTip } from './subjects/bedside';
import { drawSubject } from './subjects/drawSubject';
import { drawTrainer } from './subjects/trainer';

const USUAL_SECONDS = 6;

const recorded = new Map(Object.entries({ ...recordings, slow: recordings.shore }));

export function drawPicture(name: string, ratio = 16 / 9): string {
  return (
    drawLogo(name) ??
    drawTrainer(name, ratio) ??
    drawBedsideTip(name, ratio) ??
    drawDish(name, ratio) ??
    drawSubject(name, ratio) ??
    drawLandscape(name, ratio)
  );
}

/**
 * The clip under a file's name, which a phone's stored files use too. "squat-12s.mp4" lasts twelve
 * seconds. Where there is no recording, a picture takes its place.
 */
export function findClip(file: string) {
  const [, name = '', seconds] = /^(.*?)(?:-([\d.]+)s)?(?:\.\w+)?$/.exec(file) ?? [];
  const recording = recorded.get(name);
  return {
    seconds: Number(seconds) || USUAL_SECONDS,
    type: recording ? 'video/webm' : 'image/svg+xml',
    /** The clip in Base64. */
    content: recording ?? encode(drawPicture(name)),
  };
}

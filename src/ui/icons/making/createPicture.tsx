import type { ReactNode } from 'react';
import { Circle, Ellipse } from 'react-native-svg';

import { importSvg } from './importSvg';
import type { Picture } from './Picture';
import { type PictureSubject, type PictureTones, pictureTones } from './pictureTones';

interface PictureOptions {
  /** The width of the shadow under a standing object. Floating ones have none. */
  shadow?: number;
  /** Whether to cut off the canvas's empty sides, for cards and rows. */
  square?: boolean;
}

/**
 * Creates a picture in the application's style: an object in front of a disc. The canvas is 240 by
 * 180, the disc's center is at 120, 86, and the object stands on the line at 150, lit from the
 * left.
 */
export function createPicture(
  subject: PictureSubject,
  drawThing: (tones: PictureTones) => ReactNode,
  { shadow, square = false }: PictureOptions = {},
): Picture {
  const tones = pictureTones[subject];

  return importSvg({
    ...(square ? { width: 88, height: 88, viewBox: '32 0 176 176' } : { width: 240, height: 180 }),
    draw: () => (
      <>
        <Circle cx={120} cy={86} r={74} fill={tones.disc} />
        {shadow !== undefined && (
          <Ellipse cx={120} cy={152} rx={shadow / 2} ry={6} fill={tones.shadow} />
        )}
        {drawThing(tones)}
      </>
    ),
  });
}

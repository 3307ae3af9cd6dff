import type { ReactNode } from 'react';
import { Circle, Ellipse } from 'react-native-svg';

import { importSvg } from './importSvg';
import type { Picture } from './Picture';
import { type PictureSubject, type PictureTones, pictureTones } from './pictureTones';

interface PictureOptions {
  /** The width of the shadow under a thing that stands. One that floats has none. */
  shadow?: number;
  /** Cuts off the canvas's empty sides, for cards and rows. */
  square?: boolean;
}

/**
 * A picture in the application's manner: one thing before a disc. The canvas is 240 by 180, the
 * disc's centre lies at 120, 86, and the thing stands on the line at 150, lit from the left.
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

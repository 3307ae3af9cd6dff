import type { ReactNode } from 'react';
import { G, Path, Rect } from 'react-native-svg';

import { createPicture, type Picture, type PictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

/** A phone with content on its screen. The middle of the screen is at 0, 0. */
export function createPhonePicture(drawShown: (tones: PictureTones) => ReactNode): Picture {
  return createPicture(
    'band',
    (tones) => (
      <>
        <Rect x={82} y={20} width={76} height={132} rx={14} fill={tones.main} />
        <Path d="M96 20h8v132h-8a14 14 0 0 1-14-14V34a14 14 0 0 1 14-14z" fill={tones.light} />
        <Rect x={88} y={26} width={64} height={120} rx={9} fill={colors.coreWhite} />
        <Rect x={110} y={31} width={20} height={5} rx={2.5} fill={tones.main} />
        <G transform="translate(120 88)">{drawShown(tones)}</G>
      </>
    ),
    { shadow: 96 },
  );
}

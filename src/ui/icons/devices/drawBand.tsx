import type { ReactNode } from 'react';
import { Ellipse, G, Path } from 'react-native-svg';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import type { PictureTones } from '../making/pictureTones';

/** Draws a tilted band with its module or screen. The center of its upper edge is at 0, 0. */
export function drawBand({ light, main, dark }: PictureTones, worn: ReactNode) {
  return (
    <G transform="translate(120 82) rotate(-14)">
      <Path d="M-66 0v44a66 22 0 0 0 132 0V0z" fill={main} />
      <Path d="M-66 0v44a66 22 0 0 0 34 19.24V0z" fill={light} />
      <Ellipse rx={66} ry={24} fill={dark} />
      <Path
        d="M-65 0a65 24 0 0 0 130 0"
        fill="none"
        stroke={colors.brand550}
        strokeWidth={3}
        strokeLinecap="round"
      />
      <Ellipse cx={45} cy={37} rx={2.2} ry={3.2} fill={dark} />
      <Ellipse cx={52} cy={34} rx={2} ry={3.2} fill={dark} />
      <Ellipse cx={58} cy={30} rx={1.6} ry={3.2} fill={dark} />
      {worn}
    </G>
  );
}

import { Circle, Path, Rect } from 'react-native-svg';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import type { PictureTones } from '../making/pictureTones';

/**
 * Draws the device with its lamp on, 80 wide and 85 high. The middle of its foot is at 120, 143.
 */
export function drawBedsideDevice({ dark, accent }: PictureTones) {
  return (
    <>
      <Rect x={80} y={58} width={80} height={85} rx={28} fill={dark} />
      <Path
        d="M108 58h22q13 9 13 28v29q0 19-13 28h-22a28 28 0 0 1-28-28V86a28 28 0 0 1 28-28z"
        fill={colors.coreWhite}
      />
      <Circle cx={112} cy={96} r={22} fill={accent} />
      <Circle cx={112} cy={96} r={13} fill={colors.desert300} />
    </>
  );
}

import { Circle, Ellipse, Path, Rect } from 'react-native-svg';

import { importSvg, pictureTones } from '#ui/icons';

const WIDTH = 166;
const HEIGHT = 241;

export const BATTERY_CHARGE_ASPECT_RATIO = WIDTH / HEIGHT;

const { disc, light, main, dark, accent, shadow } = pictureTones.band;

export const BatteryCharge = importSvg({
  width: WIDTH,
  height: HEIGHT,
  draw: () => (
    <>
      <Circle cx={83} cy={126} r={83} fill={disc} />
      <Ellipse cx={83} cy={226} rx={58} ry={7} fill={shadow} />
      <Rect x={65} y={22} width={36} height={22} rx={6} fill={dark} />
      <Rect x={33} y={36} width={100} height={190} rx={20} fill={main} />
      <Path d="M53 36h6v190h-6a20 20 0 0 1-20-20V56a20 20 0 0 1 20-20z" fill={light} />
      <Path
        d="M94 88l-30 50h21l-7 38 32-54H88z"
        fill={accent}
        stroke={accent}
        strokeWidth={4}
        strokeLinejoin="round"
      />
    </>
  ),
});

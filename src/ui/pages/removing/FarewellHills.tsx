import { Circle, Path } from 'react-native-svg';

import { importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

const { disc, shadow, light, main } = pictureTones.band;

/** Hills that rise towards the right edge, with the setting sun behind them. */
export const FarewellHills = importSvg({
  width: 280,
  height: 120,
  draw: () => (
    <>
      <Circle cx={150} cy={48} r={26} fill={rivuzeColorsV2.desert300} />
      <Path d="M0 120C50 116 70 62 112 62S160 72 190 48 250 8 280 14V120Z" fill={disc} />
      <Path d="M44 120C100 118 128 84 170 84S236 52 280 56V120Z" fill={shadow} />
      <Path d="M130 120C180 118 206 88 244 88C258 88 270 91 280 95V120Z" fill={light} />
      <Path d="M244 88C258 88 270 91 280 95V120H226C242 112 250 100 244 88Z" fill={main} />
    </>
  ),
});

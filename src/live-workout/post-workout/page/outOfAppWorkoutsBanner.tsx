import { Circle, Path, Rect } from 'react-native-svg';

import { importSvg } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

/** A picture of hills in the evening, dark enough for white text. */
export const outOfAppWorkoutsBanner = importSvg({
  width: 390,
  height: 270,
  draw: () => (
    <>
      <Rect width={390} height={270} fill={rivuzeColorsV2.ocean400} />
      <Circle cx={322} cy={134} r={24} fill={rivuzeColorsV2.desert400} />
      <Path d="M0 150Q70 96 168 144T390 124V270H0Z" fill={rivuzeColorsV2.ocean500} />
      <Path d="M0 190Q110 140 230 178T390 166V270H0Z" fill={rivuzeColorsV2.ocean600} />
      <Path d="M0 232Q180 186 390 234V270H0Z" fill={rivuzeColorsV2.coreDark} />
    </>
  ),
});

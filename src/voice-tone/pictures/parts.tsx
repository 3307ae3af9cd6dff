import { Circle, Path } from 'react-native-svg';

import { importSvg } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

export const VbmSuccessCheckmark = importSvg({
  width: 64,
  height: 64,
  draw: () => (
    <>
      <Circle cx={32} cy={32} r={32} fill={colors.brand600} />
      <Path
        d="m20 33 8.5 8.5L45 24"
        fill="none"
        stroke={colors.coreWhite}
        strokeWidth={4.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </>
  ),
});

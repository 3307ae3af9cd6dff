import { Circle } from 'react-native-svg';

import { importSvg } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

/** The mark of a meal that wasn't eaten yet. Eaten ones have the mark of a completed day. */
export const AdherenceCheckboxEmpty = importSvg({
  width: 24,
  height: 24,
  draw: () => (
    <Circle
      cx={12}
      cy={12}
      r={10}
      fill={colors.coreWhite}
      stroke={colors.core600}
      strokeWidth={2}
    />
  ),
});

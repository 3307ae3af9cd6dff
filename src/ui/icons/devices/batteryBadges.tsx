import type { ReactNode } from 'react';
import { Path, Rect } from 'react-native-svg';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { importSvg } from '../making/importSvg';

// Battery badges. Each leaves room for the percentage, which is centered in the area below 30 % of
// its height and right of 10 % of its width. The two for low levels are dark inside, for white
// figures.

function batteryBadge(line: string, inside: string, drawTop?: () => ReactNode) {
  return importSvg({
    width: 36,
    height: 26,
    draw: () => (
      <>
        <Rect
          x={4.5}
          y={8.5}
          width={30.5}
          height={16.75}
          rx={4}
          fill={inside}
          stroke={line}
          strokeWidth={1.5}
        />
        {drawTop?.() ?? (
          <Path d="M14.75 8.5V6a1.5 1.5 0 0 1 1.5-1.5h7a1.5 1.5 0 0 1 1.5 1.5v2.5z" fill={line} />
        )}
      </>
    ),
  });
}

export const BattHomeDefault = batteryBadge(colors.brand700, colors.coreWhite);
export const BattHome20 = batteryBadge(colors.desert800, colors.desert800);
export const BattHome10 = batteryBadge(colors.error, colors.error);

/** Both white and dark figures are readable on this green. */
export const BattHomeCharging = batteryBadge(colors.brand700, colors.brand550, () => (
  <Path d="M21.5 0 15.5 5h3.5l-1 4 6-5.5h-3.5z" fill={colors.brand700} />
));

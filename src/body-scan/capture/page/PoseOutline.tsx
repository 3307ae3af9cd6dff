import { Circle, G, Polyline } from 'react-native-svg';

import { importSvg } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

const LINES: [thickness: number, points: string][] = [
  [14, '90,42 90,74'],
  [22, '76,86 104,86 99,170 81,170 76,86'],
  [12, '76,86 63,122 50,154'],
  [12, '104,86 117,122 130,154'],
  [18, '81,170 77,227 72,285'],
  [18, '99,170 103,227 108,285'],
];

/** A body that faces the camera, with its arms and feet apart. */
export const PoseOutline = importSvg({
  width: 180,
  height: 320,
  draw: () => (
    <G opacity={0.4}>
      <Circle cx={90} cy={42} r={17} fill={rivuzeColorsV2.coreWhite} />
      {LINES.map(([thickness, points]) => (
        <Polyline
          key={points}
          points={points}
          fill={thickness === 22 ? rivuzeColorsV2.coreWhite : 'none'}
          stroke={rivuzeColorsV2.coreWhite}
          strokeWidth={thickness}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
    </G>
  ),
});

import { Circle, G, Polygon } from 'react-native-svg';

import { importSvg } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

const MIDDLE = 90;

/** The right half in the picture, from the neck around arm and leg: how far to the side, and how far down. */
const HALF: [aside: number, down: number][] = [
  [7, 64],
  [25, 72],
  [33, 88],
  [66, 150],
  [57, 157],
  [25, 104],
  [21, 138],
  [26, 172],
  [38, 290],
  [23, 290],
  [0, 186],
];

const OUTLINE = [
  ...HALF.map(([aside, down]) => `${MIDDLE + aside},${down}`),
  ...HALF.toReversed().map(([aside, down]) => `${MIDDLE - aside},${down}`),
].join(' ');

/** A body that faces the camera, with its arms and feet apart. The person stays visible in it. */
export const PoseOutline = importSvg({
  width: 180,
  height: 320,
  draw: () => (
    <G fill="none" stroke={rivuzeColorsV2.coreWhite} strokeWidth={2.5} strokeLinejoin="round">
      <Circle cx={MIDDLE} cy={40} r={19} />
      <Polygon points={OUTLINE} />
    </G>
  ),
});

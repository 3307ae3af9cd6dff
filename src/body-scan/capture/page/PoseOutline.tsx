import { Circle, G, Polygon } from 'react-native-svg';

import { importSvg } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

const MIDDLE = 70;

/** The right half in the picture, from the neck around arm and leg: how far to the side, and how far down. */
const HALF: [aside: number, down: number][] = [
  [7, 46],
  [25, 54],
  [33, 70],
  [66, 132],
  [57, 139],
  [25, 86],
  [21, 120],
  [26, 154],
  [38, 272],
  [23, 272],
  [0, 168],
];

const OUTLINE = [
  ...HALF.map(([aside, down]) => `${MIDDLE + aside},${down}`),
  ...HALF.toReversed().map(([aside, down]) => `${MIDDLE - aside},${down}`),
].join(' ');

/** A body that faces the camera, with its arms and feet apart. The person stays visible in it. */
export const PoseOutline = importSvg({
  width: 140,
  height: 275,
  draw: () => (
    <G fill="none" stroke={rivuzeColorsV2.coreWhite} strokeWidth={2.5} strokeLinejoin="round">
      <Circle cx={MIDDLE} cy={22} r={19} />
      <Polygon points={OUTLINE} />
    </G>
  ),
});

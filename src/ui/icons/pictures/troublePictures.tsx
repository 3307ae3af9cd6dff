import { Circle, Path, Rect } from 'react-native-svg';

import { createPicture } from '../making/createPicture';

/** An unplugged cloud. */
export const NetworkOfflinePicture = createPicture('trouble', ({ light, main, dark, accent }) => (
  <>
    <Path d="M120 51h35.5a26.5 26.5 0 0 1 0 53H120z" fill={main} />
    <Path d="M82 104a24 24 0 0 1 0-48 35 35 0 0 1 64-11c13 19 8 47-16 59z" fill={light} />
    <Path
      d="M120 104v16M114 128v8M126 128v8M120 158v14"
      stroke={dark}
      strokeWidth={5}
      strokeLinecap="round"
    />
    <Rect x={108} y={116} width={24} height={14} rx={4} fill={dark} />
    <Rect x={106} y={148} width={28} height={12} rx={4} fill={accent} />
  </>
));

/** A warning sign for all other errors. */
export const ErrorPicture = createPicture(
  'trouble',
  ({ light, dark, accent }) => (
    <>
      <Path
        d="M109 44a13 13 0 0 1 22 0l52 86a13 13 0 0 1-11 20H68a13 13 0 0 1-11-20z"
        fill={dark}
      />
      <Path d="M109 44a13 13 0 0 1 11-6L92 150H68a13 13 0 0 1-11-20z" fill={accent} />
      <Rect x={114.5} y={74} width={11} height={40} rx={5.5} fill={light} />
      <Circle cx={120} cy={128} r={7} fill={light} />
    </>
  ),
  { shadow: 136 },
);

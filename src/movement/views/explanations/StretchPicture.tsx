import { Circle, Path } from 'react-native-svg';

import { createPicture } from '#ui/icons';

/** A person who bends to the side, with one arm over the head. */
export const StretchPicture = createPicture(
  'body',
  ({ main, dark, accent }) => (
    <>
      <Path
        d="M110 148 L114 100 M136 148 L126 100"
        stroke={dark}
        strokeWidth={13}
        strokeLinecap="round"
      />
      <Path
        d="M120 98 Q120 76 108 60"
        fill="none"
        stroke={main}
        strokeWidth={24}
        strokeLinecap="round"
      />
      <Path
        d="M114 54 Q112 26 82 24 M102 62 Q96 78 104 92"
        fill="none"
        stroke={main}
        strokeWidth={9}
        strokeLinecap="round"
      />
      <Circle cx={92} cy={42} r={10} fill={accent} />
    </>
  ),
  { shadow: 70 },
);

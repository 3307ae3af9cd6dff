/*
 * Draws an hourglass from flat shapes, in colours that `createPicture` passes in.
 */
import { Path, Rect } from 'react-native-svg';

import { createPicture } from '#ui/icons';

/**
 * Later shapes cover earlier ones. The glass runs from y 36 to 140 and the caps cover 26–38 and
 * 138–150, so each hides 2 units of its ends.
 */
export const HourglassPicture = createPicture(
  'band',
  ({ light, main, dark, accent }) => (
    <>
      <Path
        d="M86 36h68c0 30-26 38-26 52s26 22 26 52H86c0-30 26-38 26-52S86 66 86 36Z"
        fill={main}
      />
      <Path
        d="M86 36h12c0 30 18 38 18 52s-18 22-18 52H86c0-30 26-38 26-52S86 66 86 36Z"
        fill={light}
      />
      <Path d="M104 60h32c-5 9-13 14-16 22c-3-8-11-13-16-22Z" fill={accent} />
      <Path d="M98 140c4-12 14-18 22-22c8 4 18 10 22 22Z" fill={accent} />
      <Rect x={76} y={26} width={88} height={12} rx={6} fill={dark} />
      <Rect x={76} y={138} width={88} height={12} rx={6} fill={dark} />
    </>
  ),
  { shadow: 112 },
);

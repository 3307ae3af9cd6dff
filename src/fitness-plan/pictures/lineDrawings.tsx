import { Circle, Path } from 'react-native-svg';

import { importLineIcon } from '#ui/icons';

/** A person in the frame of a camera. */
export const BodyInCamera = importLineIcon(() => (
  <>
    <Path d="M3 7V5a2 2 0 0 1 2-2h2M17 3h2a2 2 0 0 1 2 2v2M21 17v2a2 2 0 0 1-2 2h-2M7 21H5a2 2 0 0 1-2-2v-2" />
    <Circle cx={12} cy={6.8} r={1.3} />
    <Path d="M8 11h8M12 11v3.5M9.5 18.5l2.5-4 2.5 4" />
  </>
));

export const BodyOnScale = importLineIcon(() => (
  <>
    <Circle cx={12} cy={3.5} r={1.5} />
    <Path d="M7.5 8h9M12 8v4M9 16.5l3-4.5 3 4.5M4 20.5h16" />
  </>
));

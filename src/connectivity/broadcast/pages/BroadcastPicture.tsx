import { G, Path } from 'react-native-svg';

import { createPicture } from '#ui/icons';

/** A beating heart that sends waves to both sides. */
export const BroadcastPicture = createPicture('activity', ({ light, main, accent }) => (
  <>
    <G fill="none" strokeWidth={6} strokeLinecap="round">
      <Path d="M65 66a59 59 0 0 0 0 42M175 66a59 59 0 0 1 0 42" stroke={main} />
      <Path d="M50 56a77 77 0 0 0 0 62M190 56a77 77 0 0 1 0 62" stroke={light} />
    </G>
    <Path
      d="M120 128C96 111 77 96 77 76a23 23 0 0 1 43-11 23 23 0 0 1 43 11c0 20-19 35-43 52z"
      fill={main}
    />
    <Path d="M120 128C96 111 77 96 77 76a23 23 0 0 1 25-23c-14 18-8 48 18 75z" fill={light} />
    <Path
      d="M92 88h14l7-13 12 28 8-15h15"
      fill="none"
      stroke={accent}
      strokeWidth={4.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
));

import { Circle, G, Path, Rect } from 'react-native-svg';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { createPicture } from '../making/createPicture';
import { pictureTones } from '../making/pictureTones';

// Pictures for subjects that several domains share, for empty pages, reminders and cards.

export const SleepPicture = createPicture('night', ({ light, main, accent }) => (
  <>
    <Path d="M140 38a30 30 0 1 0 20 44 24.5 24.5 0 0 1-20-44z" fill={accent} />
    <G fill={colors.coreWhite}>
      <Circle cx={84} cy={54} r={2.5} />
      <Circle cx={70} cy={84} r={2} />
      <Circle cx={170} cy={58} r={2} />
    </G>
    <Path d="M53.8 119q38-28 74 0 31-17 60.2-3.8A74 74 0 0 1 53.8 119z" fill={main} />
    <Path d="M64.5 135q40-15 85 7 12-6 25.1-6A74 74 0 0 1 64.5 135z" fill={light} />
  </>
));

export const ActivityPicture = createPicture(
  'activity',
  ({ light, main, dark, accent }) => (
    <>
      <Path d="M47 136V85q2-11 13-6 20 13 35-2 6-5 12 2 28 30 66 34 22 4 23 23z" fill={main} />
      <Path d="M47 136V85q2-11 13-6l11 5q4 26-3 52z" fill={dark} />
      <Path d="M158 136q0-19 15-23 22 4 23 23z" fill={light} />
      <Path
        d="m104 92 9-8M116 101l9-8M128 109l8-8"
        stroke={accent}
        strokeWidth={4}
        strokeLinecap="round"
      />
      <Rect x={44} y={135} width={153} height={9} rx={2} fill={accent} />
      <Path d="M43 143h154q-2 9-12 9H52q-9 0-9-9z" fill={pictureTones.band.dark} />
    </>
  ),
  { shadow: 148 },
);

export const NutritionPicture = createPicture(
  'food',
  ({ light, main, dark, accent }) => (
    <>
      <Circle cx={126} cy={82} r={22} fill={dark} />
      <Path
        d="M112 73q4-7 12-8"
        fill="none"
        stroke={colors.tropical200}
        strokeWidth={4}
        strokeLinecap="round"
      />
      <Path d="M76 90q-14-32 24-44 15 22 0 44z" fill={colors.brand500} />
      <Path
        d="M89 90q0-26 11-44"
        fill="none"
        stroke={light}
        strokeWidth={3}
        strokeLinecap="round"
      />
      <Path d="M138 90a22 18 0 0 1 44 0z" fill={colors.coreWhite} />
      <Circle cx={160} cy={88} r={9} fill={accent} />
      <Path d="M52 96h136c-2 34-30 54-68 54S54 130 52 96z" fill={main} />
      <Path d="M52 96h32c0 28 12 48 36 54-38 0-66-20-68-54z" fill={light} />
      <Rect x={46} y={88} width={148} height={9} rx={4.5} fill={colors.brand550} />
    </>
  ),
  { shadow: 100 },
);

import Target from 'lucide-react-native/icons/target';
import { Circle, Path } from 'react-native-svg';

import { createPicture, pictureTones, wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

export const IcoActivityGoal = wrapSvgWithColor(Target, rivuzeColorsV2.brand700);

/** A target with an arrow in its middle. */
export const GoalPicture = createPicture(
  'activity',
  ({ light, main, dark, accent }) => (
    <>
      <Path d="m100 124-12 25M140 124l12 25" stroke={dark} strokeWidth={8} strokeLinecap="round" />
      <Circle cx={120} cy={86} r={50} fill={main} />
      <Path d="M120 36a50 50 0 0 0 0 100z" fill={light} />
      <Circle cx={120} cy={86} r={36} fill={accent} />
      <Circle cx={120} cy={86} r={23} fill={main} />
      <Circle cx={120} cy={86} r={10} fill={accent} />
      <Path
        d="m120 86 56-48"
        stroke={pictureTones.band.main}
        strokeWidth={5}
        strokeLinecap="round"
      />
      <Path d="m166 46 2-17 15-13-1 17 17 2-15 13z" fill={pictureTones.band.light} />
    </>
  ),
  { shadow: 96 },
);

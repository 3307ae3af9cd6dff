// Pictures for `feed`.

import { Circle, G, Line, Path, Rect } from 'react-native-svg';

import { createPicture, importSvg, pictureTones } from '#ui/icons';

import { Standing } from './onboarding';

// Cards and pages draw the same subjects alike.
export {
  VbcEduCardAccuracy as FeedAccuracy,
  VbcEduCardAccuracy as GettingStartedAccuracy,
  VbcEduCardBmi as GettingStartedBmi,
  VbcEduCardBmi as VBCBodyUpdatesBMI,
  VbcEduCardPercentage as GettingStartedImportance,
  VbcEduCardPrivacy as GettingStartedPrivacy,
} from './results';

const { disc, light, main, dark, accent } = pictureTones.body;

type BodyGender = 'Female' | 'Male';

/** A person in their room, seen by a phone on a table. */
const inRoom = (gender: BodyGender) =>
  importSvg({
    width: 360,
    height: 190,
    draw: () => (
      <>
        <Rect width={360} height={190} fill={disc} />
        <Path d="M94 92L360 -44V228Z" fill={light} />
        <Rect y={164} width={360} height={26} fill={light} />
        <Standing gender={gender} x={246} y={178} height={158} />
        <Rect x={48} y={122} width={88} height={8} rx={4} fill={main} />
        <Path d="M62 130V176M122 130V176" stroke={main} strokeWidth={6} strokeLinecap="round" />
        <Path
          d="M82 82L92 80L100 118L90 120Z"
          fill={dark}
          stroke={dark}
          strokeWidth={5}
          strokeLinejoin="round"
        />
        <Circle cx={94} cy={90} r={3.5} fill={accent} />
      </>
    ),
  });
export const FtueCardFemale = inRoom('Female');
export const FtueCardMale = inRoom('Male');

/** A plant with its first flower. */
export const FirstScanCongratulationsPlant = importSvg({
  width: 120,
  height: 160,
  draw: () => (
    <>
      <Circle cx={60} cy={76} r={60} fill={disc} />
      <Path d="M60 118V40" stroke={dark} strokeWidth={5} strokeLinecap="round" />
      <Path d="M60 104C34 104 22 90 20 72C44 70 58 82 60 104Z" fill={main} />
      <Path d="M60 88C62 66 76 54 98 54C98 76 84 88 60 88Z" fill={dark} />
      <G fill={accent}>
        <Circle cx={60} cy={22} r={9} />
        <Circle cx={48} cy={32} r={9} />
        <Circle cx={72} cy={32} r={9} />
        <Circle cx={60} cy={42} r={9} />
      </G>
      <Circle cx={60} cy={32} r={6} fill={disc} />
      <Path d="M34 116H86L80 152H40Z" fill={main} />
      <Path d="M60 116H86L80 152H60Z" fill={dark} />
      <Rect x={30} y={110} width={60} height={11} rx={5} fill={main} />
    </>
  ),
});

/** Five ranges, with a result in one of them. */
export const VBCBodyUpdatesNewRanges = createPicture('body', () => (
  <>
    {[light, main, accent, main, dark].map((fill, index) => (
      <Rect key={index} x={49 + index * 29} y={92} width={26} height={22} rx={5} fill={fill} />
    ))}
    <Path d="M120 86C104 68 102 62 102 56a18 18 0 0 1 36 0C138 62 136 68 120 86Z" fill={dark} />
    <Circle cx={120} cy={56} r={7} fill={disc} />
  </>
));

/** Two people of the same weight, measured at waist and hips. */
export const VBCBodyUpdatesWHR = createPicture('body', () => (
  <>
    <Standing gender="Female" build={{ waist: 19, hip: 38 }} x={90} y={150} height={128} />
    <Standing gender="Male" build={{ waist: 38, hip: 29 }} x={150} y={150} height={128} />
    {[73, 92].map((y) => (
      <Line key={y} x1={70} y1={y} x2={170} y2={y} stroke={accent} strokeWidth={3} />
    ))}
  </>
));

/** A day on the calendar, and the person who should scan. */
const soon = (gender: BodyGender) =>
  importSvg({
    width: 120,
    height: 160,
    draw: () => (
      <>
        <Circle cx={68} cy={76} r={60} fill={disc} />
        <Standing gender={gender} x={78} y={154} height={148} />
        <Rect x={8} y={92} width={46} height={44} rx={7} fill={light} />
        <Path d="M8 106V99a7 7 0 0 1 7 -7H47a7 7 0 0 1 7 7V106Z" fill={dark} />
        <Circle cx={31} cy={121} r={7} fill={accent} />
      </>
    ),
  });
export const ScanReminderFemale = soon('Female');
export const ScanReminderMale = soon('Male');

/** The day of the scan: the person is already in the camera's frame. */
const dayOf = (gender: BodyGender) =>
  importSvg({
    width: 240,
    height: 160,
    draw: () => (
      <>
        <Circle cx={120} cy={80} r={74} fill={disc} />
        <Standing gender={gender} x={120} y={148} height={134} />
        <Path
          d="M64 28V12a6 6 0 0 1 6 -6H86M154 6H170a6 6 0 0 1 6 6V28M176 132V148a6 6 0 0 1 -6 6H154M86 154H70a6 6 0 0 1 -6 -6V132"
          fill="none"
          stroke={accent}
          strokeWidth={5}
          strokeLinecap="round"
        />
      </>
    ),
  });
export const ScanReminderDayOfFemale = dayOf('Female');
export const ScanReminderDayOfMale = dayOf('Male');

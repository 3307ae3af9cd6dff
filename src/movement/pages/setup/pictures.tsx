/*
 * Draws the pictures of the set-up pages as SVG. Those with a person exist twice, once for each
 * build: forEachBuild makes the pair when the module loads, and pickPerson chooses from it later,
 * giving the male drawing for any gender but FEMALE. Pictures without a person are single. Person
 * and Phone are shared shapes, and the details drawn over them rely on their coordinates.
 */
import { Circle, G, Line, Path, Rect } from 'react-native-svg';

import { createPicture, pictureTones } from '#ui/icons';

import { Gender } from '../../base/enums';
import { getUserGender } from '../../base/person';

const { main, dark, light, accent } = pictureTones.body;

/**
 * Distances from the body's middle line, so a shoulder of 13 makes the shoulders 26 wide before
 * the outline is added.
 */
const BUILDS = {
  female: { shoulder: 13, waist: 9, hip: 14 },
  male: { shoulder: 16, waist: 11, hip: 12 },
};

/**
 * Comes from the keys of BUILDS, so a build added there is also demanded by pickPerson, and the
 * type check shows which pairs lack it.
 */
type Build = keyof typeof BUILDS;

interface PersonProps {
  build: Build;
  /** The middle between the feet, and the scale of a person who is 120 high. */
  x: number;
  y: number;
  scale?: number;
  /** Whether to mark the joints that the camera has to see. */
  showsJoints?: boolean;
}

/** A person as one flat shape, seen from the front. */
function Person({ build, x, y, scale = 1, showsJoints = false }: PersonProps) {
  const { shoulder, waist, hip } = BUILDS[build];
  // Factors that mirror an x coordinate. With a shoulder of 13, the arm bends at -20 on one side
  // and at 20 on the other.
  const sides = [-1, 1];

  // The origin lies between the feet, and up is negative: the head's centre at -110 less its
  // radius of 10 gives the height of 120. Scaling happens around that origin, so the feet stay at
  // x and y whatever the scale.
  return (
    <G transform={`translate(${x} ${y}) scale(${scale})`}>
      <Circle cy={-110} r={10} fill={main} />
      <Path
        d={`M-4 -104H4V-96H${shoulder}L${waist} -72L${hip} -52H${-hip}L${-waist} -72L${-shoulder} -96H-4Z`}
        fill={main}
        stroke={main}
        strokeWidth={4}
        strokeLinejoin="round"
      />
      {sides.map((side) => (
        <G key={side} stroke={main} strokeLinecap="round">
          <Path
            d={`M${side * shoulder} -94L${side * (shoulder + 7)} -74L${side * (shoulder + 10)} -52`}
            fill="none"
            strokeWidth={7}
            strokeLinejoin="round"
          />
          <Line x1={side * 8} y1={-52} x2={side * 9} y2={-5} strokeWidth={11} />
        </G>
      ))}
      {showsJoints && (
        <G fill={accent}>
          <Circle cy={-98} r={3.5} />
          {sides.map((side) => (
            <G key={side}>
              <Circle cx={side * shoulder} cy={-92} r={3.5} />
              <Circle cx={side * (shoulder + 7)} cy={-74} r={3} />
              <Circle cx={side * 8} cy={-54} r={3.5} />
              <Circle cx={side * 8.5} cy={-28} r={3.5} />
            </G>
          ))}
        </G>
      )}
    </G>
  );
}

/** Picks the drawing of the person, who is the same on all pages around the capture. */
export const pickPerson = <Each,>({ female, male }: Record<Build, Each>): Each =>
  getUserGender() === Gender.FEMALE ? female : male;

/**
 * The keys have to stay as they are, because pickPerson reads them and the cards recognise a pair
 * by "female".
 */
const forEachBuild = (draw: (build: Build) => ReturnType<typeof createPicture>) => ({
  female: draw('female'),
  male: draw('male'),
});

export const setupHair = forEachBuild((build) =>
  createPicture('body', () => <Person build={build} x={120} y={150} showsJoints />, { shadow: 70 }),
);

/** A phone on the floor that sees a person from head to foot. */
export const setupSpace = forEachBuild((build) =>
  createPicture('body', () => (
    <>
      <Path d="M62 132L164 44V150Z" fill={light} />
      <Path d="M56 149L63 118" stroke={dark} strokeWidth={9} strokeLinecap="round" />
      <Person build={build} x={164} y={150} scale={0.88} />
      <Path d="M72 150H140" stroke={accent} strokeWidth={4} strokeLinecap="round" />
    </>
  )),
);

/**
 * The screen covers 95 to 145 across and 34 to 144 down. Pictures that draw on it use these
 * numbers directly, so moving the phone means moving their shapes too.
 */
const Phone = ({ screen = light }: { screen?: string }) => (
  <>
    <Rect x={90} y={28} width={60} height={122} rx={10} fill={dark} />
    <Rect x={95} y={34} width={50} height={110} rx={5} fill={screen} />
  </>
);

/**
 * At a scale of 0.74 the person is about 89 high, so the head ends near 47. That keeps it below
 * the dot, which reaches down to 44.
 */
export const setupCamera = forEachBuild((build) =>
  createPicture(
    'body',
    () => (
      <>
        <Phone />
        <Person build={build} x={120} y={136} scale={0.74} />
        <Circle cx={120} cy={41} r={3} fill={dark} />
      </>
    ),
    { shadow: 90 },
  ),
);

/**
 * The arcs on the left mirror those on the right around x = 120, the middle of the phone: 162 and
 * 78 are both 42 away.
 */
export const setupVolume = createPicture(
  'body',
  () => (
    <>
      <Phone screen={main} />
      <Path
        d="M162 74Q172 89 162 104M174 62Q192 89 174 116M78 74Q68 89 78 104M66 62Q48 89 66 116"
        fill="none"
        stroke={accent}
        strokeWidth={5}
        strokeLinecap="round"
      />
    </>
  ),
  { shadow: 90 },
);

/** A leaning phone, seen from the side. */
export const setupProp = createPicture('body', () => (
  <>
    <Rect x={150} y={22} width={14} height={128} fill={light} />
    <Rect x={48} y={148} width={144} height={7} rx={3.5} fill={main} />
    <Path d="M112 142L144 54" stroke={dark} strokeWidth={12} strokeLinecap="round" />
    <Path d="M109 134L136 60" stroke={accent} strokeWidth={3} strokeLinecap="round" />
  </>
));

/**
 * The filled area starts at 88, halfway between the two lines, and repeats the screen's lower
 * corners with their radius of 5.
 */
export const setupLevel = createPicture(
  'body',
  () => (
    <>
      <Phone />
      <Path d="M95 88H145V139a5 5 0 0 1 -5 5H100a5 5 0 0 1 -5 -5Z" fill={main} />
      <Path d="M95 80H145M95 96H145" stroke={accent} strokeWidth={3} />
    </>
  ),
  { shadow: 90 },
);

import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';

import { createPicture, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const SUN = pictureTones.food.accent;
const LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** Stones that are stacked on each other. */
export const MindfulnessPicture = createPicture(
  'mind',
  ({ light, main, dark, accent }) => (
    <>
      <Ellipse cx={120} cy={132} rx={56} ry={18} fill={dark} />
      <Path d="M120 114a56 18 0 0 0 0 36q-22-18 0-36z" fill={main} />
      <Ellipse cx={116} cy={100} rx={42} ry={15} fill={main} />
      <Path d="M116 85a42 15 0 0 0 0 30q-18-15 0-30z" fill={light} />
      <Ellipse cx={122} cy={73} rx={29} ry={12} fill={dark} />
      <Ellipse cx={119} cy={50} rx={17} ry={11} fill={accent} />
    </>
  ),
  { shadow: 120 },
);

const VOICE = [18, 38, 26, 46, 22];

/** A picture for speech and its tone. */
export const TonePicture = createPicture('band', ({ light, main, accent }) => (
  <>
    <Path
      d="M64 40h112q14 0 14 14v58q0 14-14 14h-58l-26 24v-24H64q-14 0-14-14V54q0-14 14-14z"
      fill={main}
    />
    <Path d="M64 40h16v86H64q-14 0-14-14V54q0-14 14-14z" fill={light} />
    {VOICE.map((height, place) => (
      <Rect
        key={height}
        x={93 + place * 17}
        y={83 - height / 2}
        width={9}
        height={height}
        rx={4.5}
        fill={accent}
      />
    ))}
  </>
));

/** A card with a bookmark. */
export const SaveEmptyState = createPicture(
  'band',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={92} y={38} width={92} height={112} rx={10} fill={dark} />
      <Rect x={62} y={30} width={96} height={120} rx={10} fill={main} />
      <Path d="M72 30h18v120H72a10 10 0 0 1-10-10V40a10 10 0 0 1 10-10z" fill={light} />
      <Path d="M112 30h32v60l-16-14-16 14z" fill={SUN} />
      <Path d="M104 112h40M104 128h26" {...LINE} stroke={accent} strokeWidth={6} />
    </>
  ),
  { shadow: 136 },
);

/** A magnifying glass that finds nothing. */
export const SearchEmptyIcon = createPicture('band', ({ light, main, dark, accent }) => (
  <>
    <Path d="m146 112 34 36" {...LINE} stroke={dark} strokeWidth={16} />
    <Circle cx={112} cy={78} r={50} fill={main} />
    <Path d="M112 28a50 50 0 0 0 0 100z" fill={light} />
    <Circle cx={112} cy={78} r={37} fill={colors.coreWhite} />
    <Path d="M90 72a24 24 0 0 1 16-16" {...LINE} stroke={accent} strokeWidth={6} />
  </>
));

/** Headphones around a record. */
export const LabDJ = createPicture(
  'band',
  ({ light, main, dark, accent }) => (
    <>
      <Circle cx={120} cy={96} r={42} fill={dark} />
      <Circle cx={120} cy={96} r={30} {...LINE} stroke={main} strokeWidth={3} />
      <Circle cx={120} cy={96} r={16} fill={SUN} />
      <Circle cx={120} cy={96} r={4} fill={dark} />
      <Path d="M64 100V88a56 56 0 0 1 112 0v12" {...LINE} stroke={light} strokeWidth={10} />
      <Rect x={50} y={88} width={28} height={50} rx={13} fill={accent} />
      <Rect x={162} y={88} width={28} height={50} rx={13} fill={main} />
    </>
  ),
  { square: true },
);

/** A cup, for a program that was kept to. */
export const LabResultsReward = createPicture(
  'band',
  ({ light, main, dark }) => (
    <>
      <Path
        d="M88 52H62q0 38 32 42M152 52h26q0 38-32 42"
        {...LINE}
        stroke={colors.desert400}
        strokeWidth={9}
      />
      <Path d="M112 108h16v24h-16z" fill={colors.desert400} />
      <Path d="M84 36h72v34q0 42-36 42T84 70z" fill={SUN} />
      <Path d="M84 36h22v34q0 30 14 42-36 0-36-42z" fill={colors.desert200} />
      <Rect x={92} y={128} width={56} height={22} rx={4} fill={main} />
      <Path d="M96 128h16v22H96a4 4 0 0 1-4-4v-14a4 4 0 0 1 4-4z" fill={light} />
      <Rect x={78} y={30} width={84} height={10} rx={5} fill={colors.desert400} />
      <Path d="m110 68 8 8 16-18" {...LINE} stroke={dark} strokeWidth={6} />
    </>
  ),
  { shadow: 90 },
);

/** A list of days, some of which have no answer. */
export const LabClipboard = createPicture(
  'band',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={72} y={32} width={96} height={118} rx={10} fill={main} />
      <Path d="M82 32h14v118H82a10 10 0 0 1-10-10V42a10 10 0 0 1 10-10z" fill={light} />
      <Rect x={84} y={46} width={72} height={92} rx={4} fill={colors.coreWhite} />
      <Rect x={100} y={22} width={40} height={20} rx={6} fill={dark} />
      {[66, 91].map((y) => (
        <G key={y}>
          <Path d={`m93 ${y} 4 4 8-9`} {...LINE} stroke={light} strokeWidth={5} />
          <Path d={`M118 ${y}h26`} {...LINE} stroke={accent} strokeWidth={5} />
        </G>
      ))}
      <Circle cx={99} cy={117} r={5.5} {...LINE} stroke={colors.desert400} strokeWidth={4} />
      <Path d="M118 117h18" {...LINE} stroke={accent} strokeWidth={5} />
    </>
  ),
  { shadow: 100 },
);

/** A phone that films a body, which is drawn as one flat shape. */
export const LabVbcResultsCard = createPicture(
  'body',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={82} y={24} width={76} height={126} rx={12} fill={dark} />
      <Rect x={88} y={31} width={64} height={112} rx={6} fill={light} />
      <Circle cx={120} cy={50} r={9} fill={main} />
      <Path
        d="M106 72q0-8 8-8h12q8 0 8 8v20M106 72v20M115 70h10v24h-10zM116 96v36M124 96v36"
        {...LINE}
        stroke={main}
        strokeWidth={8}
      />
      <Path d="M96 88h48" {...LINE} stroke={accent} strokeWidth={4} />
    </>
  ),
  { shadow: 92 },
);

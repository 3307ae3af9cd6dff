import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { type Build, Figure } from './figures';

const LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const { band, body, activity } = pictureTones;

const GROUNDS = {
  body: { sky: body.disc, hills: [body.light, body.main], front: body.dark, sun: body.accent },
  heart: {
    sky: activity.disc,
    hills: [activity.shadow, activity.light],
    front: activity.dark,
    sun: activity.main,
  },
  plan: {
    sky: pictureTones.food.disc,
    hills: [band.accent, band.light],
    front: band.main,
    sun: pictureTones.food.accent,
  },
};

type Ground = keyof typeof GROUNDS;

const WIDTH = 375;
/** The height of the floor on which people stand. Below it the photo is dark, for white words. */
const FLOOR = 172;
/** The people's scale. It keeps their heads below the phone's status bar. */
const SIZE = 0.72;
const HEAD = 62;

interface Scene {
  height?: number;
  /** What is drawn behind the hills. */
  sky?: ReactNode;
  children: ReactNode;
}

function createPhoto(ground: Ground, { height = 320, sky, children }: Scene) {
  const tones = GROUNDS[ground];
  return importSvg({
    width: WIDTH,
    height,
    draw: () => (
      <>
        <Rect width={WIDTH} height={height} fill={tones.sky} />
        {sky}
        <Path d={`M0 118q90-56 190-14t185-28v${height}H0z`} fill={tones.hills[0]} />
        <Path d={`M0 158q100-40 200-10t175-22v${height}H0z`} fill={tones.hills[1]} />
        <Path d={`M0 176q190-20 375 0v${height}H0z`} fill={tones.front} />
        <Path d={`M0 262q120-50 375-20v${height}H0z`} fill={colors.coreDark} opacity={0.2} />
        {children}
      </>
    ),
  });
}

const Sun = ({ ground, x = 292, y = 62 }: { ground: Ground; x?: number; y?: number }) => (
  <Circle cx={x} cy={y} r={28} fill={GROUNDS[ground].sun} />
);

/** A phone on a stand. */
const Phone = ({ x, y }: { x: number; y: number }) => (
  <G transform={`translate(${x} ${y}) scale(0.85)`}>
    <Path {...LINE} d="M0-46v40M-14 0 0-20 14 0" stroke={band.dark} strokeWidth={5} />
    <Rect x={-12} y={-96} width={24} height={52} rx={5} fill={band.dark} />
    <Rect x={-8} y={-91} width={16} height={42} rx={2} fill={band.accent} />
  </G>
);

/** The camera's view of a body that stands on the floor. */
const View = ({ from, to }: { from: number; to: number }) => (
  <Path
    d={`M${from} ${FLOOR - 71} ${to} ${HEAD}V${FLOOR - 8}z`}
    fill={colors.coreWhite}
    opacity={0.5}
  />
);

const createBodyScan = (build: Build) =>
  createPhoto('body', {
    sky: <Sun ground="body" x={318} y={48} />,
    children: (
      <>
        <View from={90} to={232} />
        <Phone x={90} y={FLOOR} />
        <Figure pose="standing" build={build} x={232} y={FLOOR} scale={SIZE} fill={body.dark} />
      </>
    ),
  });

export const PhotoBodyScanFemale = createBodyScan('Female');
export const PhotoBodyScanMale = createBodyScan('Male');

const createRestingHeartRate = (build: Build) =>
  createPhoto('heart', {
    sky: (
      <Path
        d="M286 130c-44-28-50-44-50-58a25 25 0 0 1 50-9 25 25 0 0 1 50 9c0 14-6 30-50 58z"
        fill={activity.main}
      />
    ),
    children: (
      <Figure pose="resting" build={build} x={146} y={FLOOR} scale={1.1} fill={activity.dark} />
    ),
  });

export const PhotoRestingHeartRateFemale = createRestingHeartRate('Female');
export const PhotoRestingHeartRateMale = createRestingHeartRate('Male');

export const PhotoMovement = createPhoto('body', {
  sky: <Sun ground="body" />,
  children: (
    <Figure pose="lunging" build="Female" x={180} y={FLOOR} scale={SIZE} fill={body.dark} />
  ),
});

const Flag = ({ x, y, scale = 1 }: { x: number; y: number; scale?: number }) => (
  <G transform={`translate(${x} ${y}) scale(${scale})`}>
    <Path {...LINE} d="M0 0v-52" stroke={band.dark} strokeWidth={5} />
    <Path d="M2-54q14-8 22 0t20 0v26q-12 8-20 0t-22 0z" fill={pictureTones.food.dark} />
  </G>
);

const createPlanOverview = (build: Build) =>
  createPhoto('plan', {
    sky: <Sun ground="plan" x={90} y={56} />,
    children: (
      <>
        <Flag x={306} y={FLOOR - 2} scale={1.3} />
        <Figure pose="running" build={build} x={160} y={FLOOR} scale={SIZE} fill={band.main} />
      </>
    ),
  });

export const PhotoPlanOverviewFemale = createPlanOverview('Female');
export const PhotoPlanOverviewMale = createPlanOverview('Male');

/** A path through the hills, up to a flag. */
export const PhotoIntakeIntro = importSvg({
  width: WIDTH,
  height: 460,
  draw: () => (
    <>
      <Rect width={WIDTH} height={460} fill={GROUNDS.plan.sky} />
      <Circle cx={104} cy={112} r={42} fill={GROUNDS.plan.sun} />
      <Path d="M0 236q70-60 150-30 60-78 130-70 60 6 95 60v264H0z" fill={band.accent} />
      <Path d="M0 286q110-56 220-14t155-22v210H0z" fill={band.light} />
      <Path d="M0 372q150-64 375-10v98H0z" fill={band.main} />
      <Path
        d="M150 460c0-46 118-54 112-92-5-30-106-26-98-66 6-30 96-30 92-64-2-20-22-32 8-100 4 66 32 74 34 102 3 44-88 40-88 64 0 26 118 18 122 66 4 44-78 44-78 90z"
        fill={pictureTones.food.disc}
      />
      <Flag x={268} y={140} />
      <Figure pose="running" build="Female" x={120} y={384} scale={0.9} fill={colors.coreWhite} />
    </>
  ),
});

/** A person who is measured: the phone sees how the body stands and moves. */
export const PhotoPromoPage = createPhoto('body', {
  height: 227,
  sky: <Sun ground="body" x={62} y={50} />,
  children: (
    <>
      <View from={120} to={262} />
      <Phone x={120} y={FLOOR} />
      <Figure pose="lunging" build="Male" x={262} y={FLOOR} scale={SIZE} fill={body.dark} />
    </>
  ),
});

/** A person who trains in front of a phone. */
export const PhotoCheckIn = createPhoto('plan', {
  height: 217,
  sky: <Sun ground="plan" x={70} y={56} />,
  children: (
    <>
      <Figure pose="squatting" build="Female" x={150} y={FLOOR} scale={0.9} fill={band.main} />
      <Phone x={290} y={FLOOR} />
    </>
  ),
});

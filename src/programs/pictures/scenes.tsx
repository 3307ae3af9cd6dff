import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPicture, importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const { disc, light, main, dark, accent } = pictureTones.band;
const { disc: SKY, accent: SUN, dark: tomato } = pictureTones.food;
const { night } = pictureTones;

const Tree = ({ x, y, height }: { x: number; y: number; height: number }) => (
  <Path d={`M${x} ${y - height}l${height / 3} ${height}h${(-2 * height) / 3}z`} fill={dark} />
);

/** A path through the hills, on a canvas of 320 by 180. */
const Hills = () => (
  <>
    <Rect width={320} height={180} fill={SKY} />
    <Circle cx={226} cy={76} r={32} fill={SUN} />
    <Path d="M0 92q70-44 150 0 84-44 170-6v94H0z" fill={accent} />
    <Path d="M0 132q76-54 172-20 76-22 148 6v62H0z" fill={light} />
    <Path d="M0 160q96-36 186-12 70 14 134-10v42H0z" fill={main} />
    <Path
      d="M186 180c0-16 34-22 32-34-2-9-24-8-22-20 1-7 9-9 18-12-3 4-6 7-5 11 3 8 27 9 28 23 1 13-18 17-17 32z"
      fill={SKY}
    />
    <Tree x={64} y={146} height={38} />
    <Tree x={86} y={150} height={28} />
  </>
);

const createHills = (width: number, height: number, viewBox: string) =>
  importSvg({ width, height, viewBox, draw: Hills });

// Pictures for programs that have none of their own.
export const RiDezExpDefaultFull = createHills(320, 180, '0 0 320 180');
export const RiDezExpDefaultThumb = createHills(54, 54, '140 0 180 180');

/** A signpost in the hills, for the beginning. */
export const RiDezEmptyScene = createPicture('band', () => (
  <>
    <Path d="M50.5 111.4q38-32 77.5-3 32-17 62.6-.2A74 74 0 0 1 50.5 111.4z" fill={light} />
    <Rect x={117} y={30} width={8} height={106} rx={4} fill={dark} />
    <Path d="M110 42h46l14 12-14 12h-46a4 4 0 0 1-4-4V46a4 4 0 0 1 4-4z" fill={SUN} />
    <Path d="M132 74H88l-13 11 13 11h44a4 4 0 0 0 4-4V78a4 4 0 0 0-4-4z" fill={colors.coreWhite} />
    <Path d="M61 130.7q42-19 86 6 14-8 31.6-5.5A74 74 0 0 1 61 130.7z" fill={main} />
  </>
));

/** A seedling that grows into a tree, for long-term benefits. */
export const LabLongTermBenefits = importSvg({
  width: 320,
  height: 140,
  draw: () => (
    <>
      <Rect width={320} height={140} fill={disc} />
      <Circle cx={291} cy={34} r={17} fill={SUN} />
      <Path d="M0 120q150-26 320-8v28H0z" fill={accent} />
      <G fill="none" stroke={main} strokeWidth={5} strokeLinecap="round">
        <Path d="M52 116V98M136 112V72M236 112V66" />
      </G>
      <Path d="M52 102q-14 0-16-13 15-1 16 13zM52 98q1-13 15-13 0 13-15 13z" fill={light} />
      <Path
        d="M136 98q-22 0-24-18 23-1 24 18zM136 88q1-18 22-19 0 18-22 19zM136 74q-14-12 0-28 14 16 0 28z"
        fill={light}
      />
      <Path
        d="M236 14a26 26 0 0 1 25 20 22 22 0 0 1-3 44h-44a22 22 0 0 1-3-44 26 26 0 0 1 25-20z"
        fill={main}
      />
      <Path d="M236 14v64h-22a22 22 0 0 1-3-44 26 26 0 0 1 25-20z" fill={light} />
    </>
  ),
});

/** A cup, a bowl and a pot, from the morning to the evening. */
export const WhatsNewRecipeInspireEveryMeal = importSvg({
  width: 375,
  height: 239,
  draw: () => (
    <>
      <Rect width={375} height={239} fill={SKY} />
      <Circle cx={76} cy={76} r={20} fill={colors.desert400} />
      <Circle cx={188} cy={46} r={26} fill={SUN} />
      <Path d="M310 54a22 22 0 1 0 16 31 18 18 0 0 1-16-31z" fill={night.disc} />

      <Path d="M106 142h8q12 0 12 12t-14 12h-8" fill="none" stroke={disc} strokeWidth={7} />
      <Path d="M46 134h62v24q0 26-24 26H70q-24 0-24-26z" fill={colors.coreWhite} />
      <Path d="M92 134h16v24q0 26-24 26h-6q14-6 14-26z" fill={disc} />

      <Circle cx={204} cy={122} r={19} fill={tomato} />
      <Path d="M160 130q-14-28 20-42 14 22 0 42z" fill={colors.brand500} />
      <Path d="M138 134h100c-2 32-24 50-50 50s-48-18-50-50z" fill={main} />
      <Path d="M138 134h28c0 26 8 44 22 50-26 0-48-18-50-50z" fill={light} />
      <Rect x={132} y={126} width={112} height={9} rx={4.5} fill={colors.brand550} />

      <Path d="M264 148h76" stroke={dark} strokeWidth={8} strokeLinecap="round" />
      <Rect x={272} y={138} width={60} height={46} rx={8} fill={tomato} />
      <Path d="M280 138h12v46h-12a8 8 0 0 1-8-8v-30a8 8 0 0 1 8-8z" fill={colors.tropical200} />
      <Path d="M270 138a32 20 0 0 1 64 0z" fill={dark} />
      <Circle cx={302} cy={116} r={5} fill={dark} />

      <Rect y={184} width={375} height={55} fill={main} />
      <Rect y={184} width={375} height={9} fill={light} />
    </>
  ),
});

const Card = ({ x, y, children }: { x: number; y: number; children: ReactNode }) => (
  <G transform={`translate(${x} ${y})`}>
    <Rect width={92} height={124} rx={8} fill={colors.coreWhite} />
    {children}
    <Path d="M12 88h56M12 104h34" stroke={accent} strokeWidth={6} strokeLinecap="round" />
  </G>
);

const TOP = 'M0 72V8a8 8 0 0 1 8-8h76a8 8 0 0 1 8 8v64z';

/** Cards of all kinds, one of which is saved. */
export const WhatsNewSave = importSvg({
  width: 375,
  height: 209,
  draw: () => (
    <>
      <Rect width={375} height={209} fill={light} />
      <Path d="M0 150q180-50 375-6v65H0z" fill={main} />
      <Card x={34} y={56}>
        <Path d={TOP} fill={night.disc} />
        <Path d="M50 18a20 20 0 1 0 15 29 16 16 0 0 1-15-29z" fill={night.accent} />
      </Card>
      <Card x={249} y={56}>
        <Path d={TOP} fill={SKY} />
        <Circle cx={56} cy={34} r={11} fill={tomato} />
        <Path d="M20 40h52q-2 24-26 24T20 40z" fill={main} />
      </Card>
      <G transform="translate(133 22) scale(1.18)">
        <Card x={0} y={0}>
          <Path d={TOP} fill={disc} />
          <Path d="M0 48q30-18 54-4 22-10 38-2v30H0z" fill={accent} />
          <Path d="M0 60q44-14 92 0v12H0z" fill={light} />
          <Path d="M58 0h22v40L69 30 58 40z" fill={SUN} />
        </Card>
      </G>
    </>
  ),
});

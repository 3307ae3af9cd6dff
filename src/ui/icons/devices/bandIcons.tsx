import { Circle, Path, Rect } from 'react-native-svg';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { importSvg } from '../making/importSvg';
import { pictureTones } from '../making/pictureTones';

// The bands seen from the front, for headers and rows.

const CANVAS = { width: 47, height: 57 };
const STRAP =
  'M16.5 2h14a3 3 0 0 1 3 2.6L35.5 18v21l-2 13.4a3 3 0 0 1-3 2.6h-14a3 3 0 0 1-3-2.6L11.5 39V18l2-13.4a3 3 0 0 1 3-2.6z';
const SLASH = 'M6 8l35 41';

interface Paint {
  strap: string;
  face: string;
  light: string;
  /** The color of a line that crosses the band out. */
  slash?: string;
}

const brand: Paint = {
  strap: pictureTones.band.main,
  face: colors.toneDomain,
  light: colors.brand300,
};
const white: Paint = { strap: colors.coreWhite, face: colors.toneDomain, light: colors.coreWhite };
const lostCore: Paint = {
  strap: colors.core500,
  face: colors.core600,
  light: colors.core300,
  slash: colors.core800,
};
const lostWhite: Paint = {
  strap: colors.core600,
  face: colors.core700,
  light: colors.core500,
  slash: colors.coreWhite,
};

function Slash({ color }: { color: string }) {
  return <Path d={SLASH} stroke={color} strokeWidth={4} strokeLinecap="round" />;
}

function bandWithoutScreen({ strap, face, light, slash }: Paint) {
  return importSvg({
    ...CANVAS,
    draw: () => (
      <>
        <Path d={STRAP} fill={strap} />
        <Rect x={16} y={17} width={15} height={23} rx={7.5} fill={face} />
        <Circle cx={23.5} cy={33} r={2.25} fill={light} />
        {slash && <Slash color={slash} />}
      </>
    ),
  });
}

function bandWithScreen({ strap, face, light, slash }: Paint) {
  return importSvg({
    ...CANVAS,
    draw: () => (
      <>
        <Path d={STRAP} fill={strap} />
        <Rect
          x={9.5}
          y={12.5}
          width={28}
          height={32}
          rx={8}
          fill={slash ? strap : pictureTones.band.dark}
          stroke={face}
          strokeWidth={3}
        />
        <Path
          d="M23.5 21.5a7 7 0 1 1-7 7"
          fill="none"
          stroke={light}
          strokeWidth={3}
          strokeLinecap="round"
        />
        {slash && <Slash color={slash} />}
      </>
    ),
  });
}

export const IcoRosselBrand = bandWithoutScreen(brand);
export const IcoRosselWhite = bandWithoutScreen(white);
export const IcoRosselDisconnectedCore = bandWithoutScreen(lostCore);
export const IcoRosselDisconnectedWhite = bandWithoutScreen(lostWhite);

export const IcoQzvBrand = bandWithScreen(brand);
export const IcoQzvWhite = bandWithScreen(white);
export const IcoQzvDisconnectedCore = bandWithScreen(lostCore);
export const IcoQzvDisconnectedWhite = bandWithScreen(lostWhite);

/** The bedside device on the same canvas as the bands, so that it can replace them. */
export const IcoBedsideDevice = importSvg({
  ...CANVAS,
  draw: () => (
    <>
      <Rect x={4} y={5} width={39} height={47} rx={14} fill={pictureTones.night.main} />
      <Circle cx={21.5} cy={26} r={11} fill={pictureTones.night.accent} />
      <Circle cx={21.5} cy={26} r={6.5} fill={colors.desert300} />
    </>
  ),
});

/** A line that crosses out any of these pictures. Put it on top. */
export const DeviceIconRedSlash = importSvg({
  ...CANVAS,
  draw: () => <Slash color={colors.error} />,
});

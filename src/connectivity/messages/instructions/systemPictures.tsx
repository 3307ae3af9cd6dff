// Pictures of what to look for in the phone's settings. They are round on Android, and rounded
// squares on iOS.

import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { importSvg } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const SIZE = 32;
const ROUND = SIZE / 2;
const ROUNDED = 7;

const picture = (draw: () => ReactNode) => importSvg({ width: SIZE, height: SIZE, draw });

/** An icon with white lines on a colored tile. */
function tile(cornerRadius: number, color: string, lines: ReactNode) {
  return picture(() => (
    <>
      <Rect width={SIZE} height={SIZE} rx={cornerRadius} fill={color} />
      <G
        fill="none"
        stroke={colors.coreWhite}
        strokeWidth={1.75}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        {lines}
      </G>
    </>
  ));
}

const rune = <Path d="m11.5 12 9 8-4.5 4V8l4.5 4-9 8" />;
const ring = <Circle cx={16} cy={16} r={7} strokeWidth={3.5} />;

export const OsAppAndroid = tile(ROUND, colors.brand700, ring);
export const OsAppIos = tile(ROUNDED, colors.brand700, ring);
export const OsBluetoothAndroid = tile(ROUND, colors.ocean300, rune);
export const OsBluetoothIos = tile(ROUNDED, colors.ocean300, rune);

export const OsSettingsIos = tile(
  ROUNDED,
  colors.core600,
  <>
    <Circle cx={16} cy={16} r={2.5} />
    <Circle cx={16} cy={16} r={7} />
    <Circle cx={16} cy={16} r={8.5} strokeWidth={3} strokeDasharray="3.34" strokeLinecap="butt" />
  </>,
);

export const OsInfoIos = picture(() => (
  <G fill="none" stroke={colors.ocean300} strokeWidth={2} strokeLinecap="round">
    <Circle cx={16} cy={16} r={13} />
    <Path d="M16 15v7M16 10.5v.1" />
  </G>
));

export const OsToggleAndroid = picture(() => (
  <>
    <Rect x={1} y={10} width={28} height={12} rx={6} fill={colors.ocean200} />
    <Circle cx={23} cy={16} r={9} fill={colors.ocean300} />
  </>
));

export const OsToggleIos = picture(() => (
  <>
    <Rect y={6} width={32} height={20} rx={10} fill={colors.brand550} />
    <Circle cx={22} cy={16} r={8} fill={colors.coreWhite} />
  </>
));

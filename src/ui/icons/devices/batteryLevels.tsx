import { Path, Rect } from 'react-native-svg';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { importLineIcon } from '../making/importLineIcon';
import { wrapSvgWithColor } from '../making/wrapSvgWithColor';

const LOW = 10;
const FULL_WIDTH = 12;
/** The smallest width of a level, because the last few percent would be too thin to see. */
const LEAST_WIDTH = 1.5;

function Case() {
  return (
    <>
      <Rect x={1.5} y={6} width={18} height={12} rx={2.5} />
      <Path d="M22.5 10.5v3" />
    </>
  );
}

function batteryAt(percent: number) {
  const width = Math.max(LEAST_WIDTH, (FULL_WIDTH * percent) / 100);
  const drawing = importLineIcon(() => (
    <>
      <Case />
      <Rect x={4.5} y={9} width={width} height={6} rx={0.75} fill="currentColor" stroke="none" />
    </>
  ));
  return wrapSvgWithColor(drawing, percent <= LOW ? colors.error : colors.brand700);
}

export const IcoBattSettings5 = batteryAt(5);
export const IcoBattSettings10 = batteryAt(10);
export const IcoBattSettings20 = batteryAt(20);
export const IcoBattSettings30 = batteryAt(30);
export const IcoBattSettings40 = batteryAt(40);
export const IcoBattSettings50 = batteryAt(50);
export const IcoBattSettings60 = batteryAt(60);
export const IcoBattSettings70 = batteryAt(70);
export const IcoBattSettings80 = batteryAt(80);
export const IcoBattSettings90 = batteryAt(90);
export const IcoBattSettings100 = batteryAt(100);

export const IcoBattSettingsUnknown = wrapSvgWithColor(
  importLineIcon(() => (
    <>
      <Case />
      <Path d="M8 12h5" />
    </>
  )),
  colors.core700,
);

export const IcoBattSettingsCharging = wrapSvgWithColor(
  importLineIcon(() => (
    <Path
      d="M6 6H4a2.5 2.5 0 0 0-2.5 2.5v7A2.5 2.5 0 0 0 4 18h1M16 6h1a2.5 2.5 0 0 1 2.5 2.5v7A2.5 2.5 0 0 1 17 18h-2M22.5 10.5v3M11.5 6.5 7.5 12h6l-4 5.5"
      fill="none"
    />
  )),
  colors.brand600,
);

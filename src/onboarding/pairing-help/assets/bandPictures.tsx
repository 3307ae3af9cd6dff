import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPicture, drawBand, importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const { dark, light, accent } = pictureTones.band;
const ROUND = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

// What is drawn on the two bands' pictures. The middle of each is at 0, 0.

function drawSensor(lamp: string) {
  return (
    <>
      <Rect x={-23} y={-14} width={46} height={28} rx={14} fill={colors.toneDomain} />
      <Circle cx={11} r={4.5} fill={lamp} />
    </>
  );
}

function drawScreen(shown?: ReactNode) {
  return (
    <>
      <Rect
        x={-24.5}
        y={-29}
        width={49}
        height={58}
        rx={12}
        fill={dark}
        stroke={colors.toneDomain}
        strokeWidth={5}
      />
      {shown}
    </>
  );
}

const bolt = <Path d="M4-16-9 3h8l-3 13L9-4H1z" fill={accent} />;

function drawClip() {
  return (
    <>
      <Path d="M150 144h28q22 0 22-22v-14" {...ROUND} stroke={colors.core500} strokeWidth={4} />
      <Rect x={195} y={86} width={10} height={12} rx={2} fill={colors.core500} />
      <Rect x={192} y={94} width={16} height={20} rx={4} fill={colors.core700} />
      <Rect x={78} y={134} width={84} height={18} rx={8} fill={colors.core700} />
      <Path d="M86 134h14v18H86a8 8 0 0 1-8-8v-2a8 8 0 0 1 8-8z" fill={colors.core600} />
    </>
  );
}

function drawWearing(worn: ReactNode) {
  return drawBand(pictureTones.band, <G transform="translate(0 45)">{worn}</G>);
}

function createInCharger(worn: ReactNode) {
  const draw = () => (
    <>
      <G transform="translate(16 6) scale(0.85)">{drawWearing(worn)}</G>
      {drawClip()}
    </>
  );
  return createPicture('band', draw, { shadow: 108 });
}

function createAboveCharger(worn: ReactNode) {
  const draw = () => (
    <>
      <G transform="translate(38 -6) scale(0.66)">{drawWearing(worn)}</G>
      <Path d="M120 106v14m-6-6 6 6 6-6" {...ROUND} stroke={light} strokeWidth={3} />
      <Rect x={105} y={128} width={6} height={9} rx={2} fill={colors.desert400} />
      <Rect x={129} y={128} width={6} height={9} rx={2} fill={colors.desert400} />
      {drawClip()}
    </>
  );
  return createPicture('band', draw, { shadow: 108 });
}

export const RosselAboveCharger = createAboveCharger(drawSensor(dark));
export const RosselInCharger = createInCharger(drawSensor(colors.desert500));
export const QzvAboveCharger = createAboveCharger(drawScreen());
export const QzvInCharger = createInCharger(drawScreen(bolt));

export const QzvAskingToConfirm = createPicture(
  'band',
  () =>
    drawWearing(
      drawScreen(<Path d="m-11 1 8 8L12-8" {...ROUND} stroke={accent} strokeWidth={5} />),
    ),
  { shadow: 108 },
);

/** Only the band's screen, from the front. */
function createScreenPicture(shown: ReactNode) {
  const draw = () => (
    <>
      <Rect x={-17} y={-44} width={34} height={88} rx={6} fill={pictureTones.band.main} />
      {drawScreen(shown)}
    </>
  );
  return importSvg({ width: 80, height: 110, viewBox: '-32 -44 64 88', draw });
}

export const OobeTroublePairingConnectingKolvar = createScreenPicture(
  [-11, 0, 11].map((x) => <Circle key={x} cx={x} r={3.5} fill={x > 0 ? light : accent} />),
);

export const OobeTroublePairingClockKolvar = createScreenPicture(
  <>
    <Circle r={15} {...ROUND} stroke={light} strokeWidth={3} />
    <Path d="M0-9v9l7 4" {...ROUND} stroke={accent} strokeWidth={3} />
  </>,
);

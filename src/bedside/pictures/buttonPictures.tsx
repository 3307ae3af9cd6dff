/*
 * Draws the device and its buttons as SVG scenes in the night tones. `createButtonPicture` puts a
 * finger on one button and the effect beside the device, while the scenes with no finger or with
 * two are composed directly. Later elements cover earlier ones, so the order matters: the finger
 * lies over the device.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPicture, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { Device, Finger, LINE, Moon, Sun } from './things';

const { light, accent } = pictureTones.night;

/**
 * The finger's x for each button, valid for a device at x 112 with scale 0.8. If either changes,
 * these must follow.
 */
const FINGER_OF = { A: 98.4, B: 123.2 };

function Shelf() {
  return <Rect x={34} y={148} width={172} height={8} rx={4} fill={light} />;
}

/** A finger on a button, with the effect beside the device. */
function createButtonPicture(
  pressed: 'A' | 'B',
  result: ReactNode,
  { isLampOff = false, isHeld = false } = {},
) {
  // The two arcs of a held button begin 16 to either side of this, for `A` at 82.4 and 114.4.
  const x = FINGER_OF[pressed];
  return createPicture('night', () => (
    <>
      <Device x={112} y={149} scale={0.8} pressed={pressed} isLampOff={isLampOff} />
      <Finger x={x} y={77} />
      {isHeld && (
        <G {...LINE} stroke={colors.desert400} strokeWidth={4}>
          <Path d={`M${x - 16} 78a18 18 0 0 1 3-14M${x + 16} 78a18 18 0 0 0-3-14`} />
        </G>
      )}
      <Shelf />
      {result}
    </>
  ));
}

export const DeviceOverview = createPicture('night', () => (
  <>
    <Device x={120} y={149} scale={1.3} pressed="none" />
    <Shelf />
  </>
));

export const ButtonAlarmOff = createButtonPicture(
  'A',
  <G transform="translate(167 100) scale(.85)">
    <Path d="M-14 10q5-5 5-14a9 9 0 0 1 18 0q0 9 5 14z" fill={accent} />
    <Path d="M-4 13a4 4 0 0 0 8 0z" fill={accent} />
    <Path {...LINE} d="M-15-15l30 32" stroke={colors.error} strokeWidth={5} />
  </G>,
  { isLampOff: true },
);

export const ButtonSnooze = createButtonPicture(
  'B',
  <G transform="translate(170 100)">
    <Circle r={17} fill={colors.coreWhite} />
    <Path {...LINE} d="M0-9V0h7" stroke={pictureTones.night.disc} strokeWidth={4} />
  </G>,
);

export const ButtonLight = createButtonPicture('A', <Sun x={167} y={102} scale={0.65} />);

/**
 * Shows the same button as `ButtonLight`, but held. The circles grow from radius 4 at the bottom
 * to 12 at the top.
 */
export const ButtonBrightness = createButtonPicture(
  'A',
  <G fill={colors.desert300}>
    <Circle cx={170} cy={132} r={4} />
    <Circle cx={170} cy={113} r={8} />
    <Circle cx={170} cy={86} r={12} />
  </G>,
  { isHeld: true },
);

export const ButtonSunset = createButtonPicture(
  'B',
  <G transform="translate(167 108) scale(.8)">
    <Path d="M-14 0a14 14 0 0 1 28 0z" fill={colors.desert400} />
    <Path {...LINE} d="M-19 8h38M-11 17h22" stroke={light} strokeWidth={5} />
  </G>,
);

export const ButtonSleepDetection = createButtonPicture('B', <Moon x={166} y={102} scale={0.9} />, {
  isHeld: true,
});

/**
 * The device stands 8 further right than in the other button pictures, so the finger on `B` moves
 * from 123.2 to 131.2. The other finger is mirrored: the transform turns x into 212 - x, so 105.6
 * lands on 106.4, which is 98.4 for `A` plus the same 8.
 */
export const ButtonFactoryReset = createPicture('night', () => (
  <>
    <Device x={120} y={149} scale={0.8} pressed="both" isLampOff />
    <G transform="translate(212 0) scale(-1 1)">
      <Finger x={105.6} y={77} />
    </G>
    <Finger x={131.2} y={77} />
    <Shelf />
  </>
));

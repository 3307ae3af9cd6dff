/*
 * Draws where the device belongs, and the pictures for the search, the plug and the wake-up time.
 * Side views come from createBedroom, which adds a hint to a fixed scene. Views from above nest
 * sleepers and the sensed area in BedFromAbove, which paints them between the bed and the
 * nightstand. These parts share fixed coordinates, so moving one means checking the numbers in the
 * others.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPicture, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { At, Device, LINE, Moon, Nightstand, SleeperInBed, SunClock, Waves } from './things';

const { light, main, dark: pale, accent } = pictureTones.night;

/** Draws a person beside the device, seen from the side. */
function createBedroom(nightstand: { x: number; y: number }, hint: ReactNode) {
  // The nightstand's height follows from its top, so that it ends on the bed's floor line: 150 -
  // 106 = 44. The device takes the same point and stands on that top.
  return createPicture('night', () => (
    <>
      <SleeperInBed x={34} y={150} />
      <Nightstand {...nightstand} height={150 - nightstand.y} />
      <Device {...nightstand} scale={0.42} />
      {hint}
    </>
  ));
}

const BESIDE = { x: 194, y: 106 };

export const DevicePlacement1 = createBedroom(BESIDE, <Moon x={92} y={54} />);
/**
 * The marks measure from the sleeper's head, at 34 + 98 = 132, to the middle of the nightstand at
 * 194. They don't follow BESIDE if it changes.
 */
export const DevicePlacement2 = createBedroom(
  BESIDE,
  <G {...LINE} stroke={light} strokeWidth={4}>
    <Path d="M132 56h62" strokeDasharray="1 9" />
    <Path d="M132 50v12M194 50v12" />
  </G>,
);
/**
 * The marks compare heights: the mattress top at 150 - 36 = 114 and the nightstand's top at 106.
 */
export const DevicePlacement3 = createBedroom(
  BESIDE,
  <G {...LINE} stroke={light} strokeWidth={4}>
    <Path d="M24 148v-32M230 148v-40" strokeDasharray="1 8" />
    <Path d="M18 114h12M224 106h12" />
  </G>,
);

/** A bed seen from above: heads at the top, the device on its nightstand to the right. */
function BedFromAbove({ children }: { children: ReactNode }) {
  // Children come after the bed and before the nightstand, so the nightstand covers the tip of the
  // sensed area, which starts at 182.
  return (
    <>
      <Rect x={56} y={30} width={104} height={122} rx={10} fill={pale} />
      {children}
      <Rect x={170} y={56} width={42} height={42} rx={7} fill={main} />
      <Path d="M184 62h10q12 0 12 15t-12 15h-10z" fill={colors.coreWhite} />
      <Path d="M184 62q-5 15 0 30z" fill={colors.desert300} />
    </>
  );
}

function SleeperFromAbove({ x, isSensed = true }: { x: number; isSensed?: boolean }) {
  // Only x varies, because the pillow's and the blanket's heights must fit the bed. Someone who
  // isn't sensed loses the accent color and is drawn in one tone.
  return (
    <At x={x} y={0}>
      <Rect x={-22} y={36} width={44} height={22} rx={8} fill={colors.coreWhite} />
      <Circle cy={50} r={11} fill={isSensed ? accent : light} />
      <Rect x={-17} y={62} width={34} height={84} rx={15} fill={isSensed ? main : light} />
    </At>
  );
}

/** The area that the device can sense. */
function View({ reach }: { reach: number }) {
  // A triangle that widens to the left from the device's middle. A reach of 54 ends at 182 - 54 =
  // 128, just touching a sleeper at 112, whose blanket extends to 129.
  return (
    <Path d={`M182 77l${-reach} ${-reach * 0.4}v${reach * 0.8}z`} fill={accent} opacity={0.75} />
  );
}

export const DevicePlacement4 = createPicture('night', () => (
  <BedFromAbove>
    <SleeperFromAbove x={112} />
    <View reach={54} />
  </BedFromAbove>
));

/** The device follows the nearer of two sleepers. */
export const DevicePos3R = createPicture('night', () => (
  <BedFromAbove>
    <SleeperFromAbove x={82} isSensed={false} />
    <SleeperFromAbove x={132} />
    <View reach={34} />
  </BedFromAbove>
));

/**
 * The reach of 28 ends at 182 - 28 = 154, exactly at the near side of the obstacle, so the sleeper
 * stays out of it.
 */
export const BlockedPathImage = createPicture('night', () => (
  <BedFromAbove>
    <SleeperFromAbove x={94} isSensed={false} />
    <View reach={28} />
    <Rect x={140} y={54} width={14} height={46} rx={4} fill={colors.error} />
  </BedFromAbove>
));

function createSidePicture(isLeft: boolean) {
  // The scale applies before the translation, so x becomes 240 - x. The nightstand, from 170 to
  // 212, moves to 28 to 70 and is then left of the bed.
  return createPicture('night', () => (
    <G transform={isLeft ? 'translate(240 0) scale(-1 1)' : undefined}>
      <BedFromAbove>
        <SleeperFromAbove x={112} />
      </BedFromAbove>
    </G>
  ));
}

export const SideOfBedLeft = createSidePicture(true);
export const SideOfBedRight = createSidePicture(false);

/** The picture for choosing the wake-up time. */
export const SetWakeTimeAlarm = createPicture('night', () => (
  <>
    <SunClock x={120} y={104} />
    <Rect x={34} y={142} width={172} height={10} rx={5} fill={light} />
  </>
));

/** The picture that shows while the phone looks for the device. */
export const DeviceSearch = createPicture('night', () => (
  <>
    <Waves x={132} y={112} />
    <Rect x={46} y={76} width={40} height={74} rx={9} fill={colors.coreWhite} />
    <Rect x={51} y={83} width={30} height={54} rx={3} fill={main} />
    <Device x={164} y={150} scale={0.85} />
  </>
));

/**
 * The plug's body is painted after the cable and the prongs to hide their ends, at 76 and 48.
 */
export const DevicePlug = createPicture('night', () => (
  <>
    <Path {...LINE} d="M146 134q34 0 34-34V76" stroke={light} strokeWidth={7} />
    <Path {...LINE} d="M173 34v14M187 34v14" stroke={light} strokeWidth={6} />
    <Path d="M162 46h36v14q0 18-18 18t-18-18z" fill={pale} />
    <Device x={108} y={150} />
  </>
));

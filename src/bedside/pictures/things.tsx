// Parts of the pictures, in the colors of the night.

import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawBedsideDevice, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const { mind } = pictureTones;
const { disc, light, main, dark: pale, accent } = pictureTones.night;

export const LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

interface Place {
  x: number;
  y: number;
  scale?: number;
}

/** Moves a drawing whose foot or center is at 0, 0. */
export function At({ x, y, scale = 1, children }: Place & { children: ReactNode }) {
  return <G transform={`translate(${x} ${y}) scale(${scale})`}>{children}</G>;
}

interface DeviceProps extends Place {
  isLampOff?: boolean;
  /**
   * Which button is pressed. The buttons are on the device's top, 18 left and 14 right of its
   * middle.
   */
  pressed?: 'A' | 'B' | 'both' | 'none';
}

/** The bedside device, 85 high. */
export function Device({ isLampOff = false, pressed, ...place }: DeviceProps) {
  const toneOf = (button: 'A' | 'B') =>
    pressed === button || pressed === 'both' ? colors.desert400 : light;

  return (
    <At {...place}>
      {pressed && (
        <>
          <Rect x={-32} y={-92} width={30} height={24} rx={6} fill={toneOf('A')} />
          <Rect x={6} y={-92} width={16} height={24} rx={6} fill={toneOf('B')} />
        </>
      )}
      <G transform="translate(-120 -143)">{drawBedsideDevice(pictureTones.night)}</G>
      {isLampOff && <Circle cx={-8} cy={-47} r={22} fill={colors.space100} />}
    </At>
  );
}

/** A hand that points down, with its fingertip at 0, 0. */
export function Finger({ x, y }: { x: number; y: number }) {
  return (
    <At x={x} y={y}>
      <Rect x={-6} y={-48} width={12} height={48} rx={6} fill={accent} />
      <Path d="M-6-44q0-14 14-14h18q9 0 9 9v13H-6z" fill={accent} />
      {[8, 18, 28].map((knuckle) => (
        <Rect
          key={knuckle}
          x={knuckle}
          y={-46}
          width={9}
          height={22}
          rx={4.5}
          fill={colors.desert400}
        />
      ))}
    </At>
  );
}

export function Moon({ color = accent, ...place }: Place & { color?: string }) {
  return (
    <At {...place}>
      <Path d="M3-16A16 16 0 1 0 15 6 13 13 0 0 1 3-16z" fill={color} />
    </At>
  );
}

const RAYS = [0, 45, 90, 135, 180, 225, 270, 315];

/** A sun whose disc has a radius of 16. */
export function Sun(place: Place) {
  return (
    <At {...place}>
      <Circle r={16} fill={colors.desert300} />
      {RAYS.map((angle) => (
        <Path
          key={angle}
          d="M0-23v-7"
          transform={`rotate(${angle})`}
          stroke={colors.desert300}
          strokeWidth={5}
          strokeLinecap="round"
        />
      ))}
    </At>
  );
}

/** A rising sun with a clock's hands, for an alarm that comes with the light. */
export function SunClock(place: Place) {
  return (
    <At {...place}>
      {[-72, -36, 0, 36, 72].map((angle) => (
        <Path
          key={angle}
          d="M0-54v-12"
          transform={`rotate(${angle})`}
          stroke={colors.desert300}
          strokeWidth={8}
          strokeLinecap="round"
        />
      ))}
      <Circle r={44} fill={colors.desert300} />
      <Path d="M12-42.3a44 44 0 0 1 0 84.6z" fill={colors.desert400} />
      <Circle r={31} fill={colors.coreWhite} />
      <Path {...LINE} d="M0-19V0l13 8" stroke={disc} strokeWidth={6} />
    </At>
  );
}

/** A smart speaker, 62 high. */
export function Speaker(place: Place) {
  return (
    <At {...place}>
      <Path d="M-31-34a31 28 0 0 1 62 0v12a31 22 0 0 1-62 0z" fill={mind.main} />
      <Path d="M-31-34A31 28 0 0 1-6-61q-8 30 0 61a31 22 0 0 1-25-22z" fill={mind.light} />
      <Path {...LINE} d="M-20-10q20 10 40 0" stroke={accent} strokeWidth={5} />
    </At>
  );
}

/** Waves for what the device senses, from its foot at 0, 0 towards the left. */
export function Waves({ color = accent, ...place }: Place & { color?: string }) {
  return (
    <At {...place}>
      <G {...LINE} stroke={color} strokeWidth={5}>
        <Path d="M-10-12a17 17 0 0 0 0 24" />
        <Path d="M-22-22a31 31 0 0 0 0 44" />
        <Path d="M-34-32a45 45 0 0 0 0 64" />
      </G>
    </At>
  );
}

/** A person asleep on a bed, seen from the side. The bed stands on 0, from 0 to 130. */
export function SleeperInBed(place: Place) {
  return (
    <At {...place}>
      <Rect x={4} y={-22} width={8} height={22} rx={4} fill={light} />
      <Rect x={118} y={-22} width={8} height={22} rx={4} fill={light} />
      <Rect y={-36} width={130} height={22} rx={7} fill={pale} />
      <Rect x={86} y={-48} width={38} height={14} rx={7} fill={colors.coreWhite} />
      <Circle cx={98} cy={-54} r={11} fill={accent} />
      <Path d="M2-34q0-22 24-24l34-4q28-2 28 28z" fill={main} />
      <Path d="M60-62q28-2 28 28H74q0-20-14-28z" fill={light} />
    </At>
  );
}

/** A nightstand, 40 wide, whose top is at 0, 0. */
export function Nightstand({ height = 44, ...place }: Place & { height?: number }) {
  return (
    <At {...place}>
      <Rect x={-22} width={44} height={height} rx={5} fill={main} />
      <Rect x={-26} width={52} height={8} rx={4} fill={light} />
      <Circle cy={height / 2 + 4} r={3} fill={accent} />
    </At>
  );
}

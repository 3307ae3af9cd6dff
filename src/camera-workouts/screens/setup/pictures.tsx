import type { FunctionComponent } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPicture, type PictureProps } from '#ui/icons';

interface PersonProps {
  /** The point between the feet. */
  x: number;
  y: number;
  height: number;
  color: string;
}

/** A person who trains with raised arms. */
const Person = ({ x, y, height, color }: PersonProps) => (
  <G transform={`translate(${x} ${y}) scale(${height / 100})`}>
    <Circle cx={0} cy={-88} r={11} fill={color} />
    <G fill="none" stroke={color} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M0 -64V-46" strokeWidth={20} />
      <Path d="M-36 -92L-22 -68L0 -66L22 -68L36 -92" strokeWidth={9} />
      <Path d="M-18 -5L-13 -28L-4 -42H4L13 -28L18 -5" strokeWidth={11} />
    </G>
  </G>
);

/** A phone on its side, which sees a whole person. */
export const CameraPicture: FunctionComponent<PictureProps> = createPicture(
  'activity',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={168} y={112} width={26} height={38} rx={4} fill={light} />
      <Rect x={48} y={66} width={132} height={84} rx={12} fill={dark} />
      <Rect x={56} y={73} width={116} height={70} rx={6} fill={accent} />
      <Person x={114} y={140} height={60} color={main} />
      <Circle cx={164} cy={108} r={3} fill={light} />
    </>
  ),
  { shadow: 150 },
);

/** A phone whose picture shows on a bigger screen. */
export const MirroringPicture: FunctionComponent<PictureProps> = createPicture(
  'activity',
  ({ light, main, dark, accent }) => (
    <>
      <Path d="M96 134H144L150 150H90Z" fill={light} />
      <Rect x={40} y={36} width={160} height={100} rx={8} fill={dark} />
      <Rect x={47} y={43} width={146} height={86} rx={4} fill={accent} />
      <Person x={120} y={126} height={76} color={main} />
      <Rect x={166} y={116} width={60} height={34} rx={6} fill={main} />
      <Rect x={170} y={120} width={52} height={26} rx={3} fill={accent} />
      <Person x={196} y={145} height={23} color={main} />
    </>
  ),
  { shadow: 170 },
);

/** A room with enough space, and a phone on the floor. */
export const ReadinessPicture: FunctionComponent<PictureProps> = createPicture(
  'activity',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={78} y={145} width={92} height={6} rx={3} fill={light} />
      <Person x={124} y={146} height={118} color={main} />
      <G transform="rotate(-8 46 150)">
        <Rect x={24} y={118} width={54} height={31} rx={6} fill={dark} />
        <Rect x={28} y={122} width={46} height={23} rx={3} fill={accent} />
        <Person x={50} y={144} height={20} color={main} />
      </G>
    </>
  ),
  { shadow: 150 },
);

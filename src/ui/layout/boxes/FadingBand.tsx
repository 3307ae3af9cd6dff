import { useId } from 'react';
import type { ColorValue } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';

interface FadingBandProps {
  color: ColorValue;
  width: number;
  height: number;
}

/** A band that fades from this color at the top to transparent at the bottom. */
export function FadingBand({ color, width, height }: FadingBandProps) {
  // The id has to be unique, because all drawings in a browser share their ids: otherwise, the
  // first band would color them all.
  const id = `gradient-${useId().replace(/\W/g, '')}`;

  return (
    <Svg width={width} height={height} aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0%" y1="0%" x2="0%" y2="100%">
          <Stop offset="0%" stopColor={color} stopOpacity={1} />
          <Stop offset="100%" stopColor={color} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect width={width} height={height} fill={`url(#${id})`} />
    </Svg>
  );
}

import { useId } from 'react';
import type { ColorValue } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';

interface FadingBandProps {
  color: ColorValue;
  width: number;
  height: number;
}

/** The colour at the top edge, nothing at the bottom. */
export function FadingBand({ color, width, height }: FadingBandProps) {
  // In a browser all drawings share their ids: under a fixed one, the first band colours them all.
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

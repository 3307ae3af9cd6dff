import type { FunctionComponent, ReactNode } from 'react';
import { Svg, type SvgProps } from 'react-native-svg';

import { describeToReader } from './describeToReader';
import { measure } from './measure';

export interface Drawing {
  /** The canvas, and the size in points at which it's drawn unless the caller gives one. */
  width: number;
  height: number;
  /** For a canvas that is another than "0 0 width height". */
  viewBox?: string;
  /** Shapes of react-native-svg. Those in "currentColor" take the colour of `wrapSvgWithColor`. */
  draw: () => ReactNode;
}

/** Makes a component of a vector drawing. */
export function importSvg(drawing: Drawing): FunctionComponent<SvgProps> {
  const { viewBox = `0 0 ${drawing.width} ${drawing.height}`, draw: Shapes } = drawing;

  return function VectorPicture({ width, height, accessibilityLabel, ...rest }: SvgProps) {
    return (
      <Svg
        viewBox={viewBox}
        {...measure({ width, height }, drawing)}
        {...describeToReader(accessibilityLabel)}
        {...rest}
      >
        <Shapes />
      </Svg>
    );
  };
}

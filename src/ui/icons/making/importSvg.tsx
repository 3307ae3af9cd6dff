import type { FunctionComponent, ReactNode } from 'react';
import { Svg, type SvgProps } from 'react-native-svg';

import { describeToReader } from './describeToReader';
import { measure } from './measure';

export interface Drawing {
  /** The canvas's size, which is also the default size in points. */
  width: number;
  height: number;
  /** The canvas, if it isn't "0 0 width height". */
  viewBox?: string;
  /**
   * Draws the shapes, with react-native-svg. Those in "currentColor" get the color of
   * `wrapSvgWithColor`.
   */
  draw: () => ReactNode;
}

/** Creates a component from a vector drawing. */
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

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
    // A phone knows no proportions: with a relative height, it draws the picture as high as the page.
    const isAsWide = width === '100%' && height === undefined;
    const proportions = { width: '100%', aspectRatio: drawing.width / drawing.height } as const;
    const box = isAsWide
      ? { width, style: [proportions, rest.style] }
      : measure({ width, height }, drawing);

    return (
      <Svg viewBox={viewBox} {...describeToReader(accessibilityLabel)} {...rest} {...box}>
        <Shapes />
      </Svg>
    );
  };
}

import type { ComponentType } from 'react';
import type { ColorValue } from 'react-native';
import type { SvgProps } from 'react-native-svg';

import { describeToReader } from './describeToReader';
import { measure } from './measure';
import type { Icon, IconProps } from './Picture';

const GRID = 24;
const SMALL = 16;
const LINE = 1.75;
const SMALL_LINE = 1.5;

/**
 * The width of an icon's lines, in points. It grows more slowly than the icon, because a large one
 * would otherwise look like a road sign.
 */
function lineWidthAt(size: number): number {
  if (size <= SMALL) return SMALL_LINE;
  if (size < GRID) return SMALL_LINE + ((LINE - SMALL_LINE) * (size - SMALL)) / (GRID - SMALL);
  return LINE * Math.sqrt(size / GRID);
}

/**
 * Creates an icon from one of lucide's or from a drawing on the same grid: `wrapSvgWithColor(Heart,
 * rivuzeColorsV2.tropical400)`. It's 24 points square by default.
 */
export function wrapSvgWithColor(
  Drawing: ComponentType<SvgProps>,
  ownColor: ColorValue,
  { size = GRID, solid = false } = {},
): Icon {
  return function TintedIcon(props: IconProps) {
    const { width, height, color, fill, interior, accessibilityLabel, ...rest } = props;
    const box = measure({ width, height }, { width: size, height: size });
    const side = Math.min(Number(box.width), Number(box.height)) || GRID;
    const tint = color ?? fill ?? ownColor;

    return (
      <Drawing
        {...box}
        color={tint}
        fill={interior ?? (solid ? tint : 'none')}
        strokeWidth={(lineWidthAt(side) * GRID) / side}
        {...describeToReader(accessibilityLabel)}
        {...rest}
      />
    );
  };
}

import type { Insets } from '../frame/layOutChart';

export interface CornerRadii {
  top: number;
  bottom: number;
}

/**
 * The path of a bar, whose upper and lower corners can be rounded differently, as far as its size
 * allows.
 */
export function barPath({ top, right, bottom, left }: Insets, radii: CornerRadii): string {
  const most = Math.min(right - left, bottom - top) / 2;
  const upper = Math.min(radii.top, most);
  const lower = Math.min(radii.bottom, most);
  const corner = (radius: number, x: number, y: number) => `A${radius} ${radius} 0 0 1 ${x} ${y}`;

  return [
    `M${left} ${top + upper}`,
    corner(upper, left + upper, top),
    `H${right - upper}`,
    corner(upper, right, top + upper),
    `V${bottom - lower}`,
    corner(lower, right - lower, bottom),
    `H${left + lower}`,
    corner(lower, left, bottom - lower),
    'Z',
  ].join('');
}

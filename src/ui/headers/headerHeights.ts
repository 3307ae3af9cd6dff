import type { ReactNode } from 'react';

import { rivuzeSpacing } from '#ui/tokens';

// The heights of headers, without the status bar.

export const defaultHeaderHeight = rivuzeSpacing.huge;
export const largeHeaderHeight = rivuzeSpacing.huge + rivuzeSpacing.xxl;

export function getHeaderHeight(hasSubHeader = false): number {
  return hasSubHeader ? largeHeaderHeight : defaultHeaderHeight;
}

export interface HeaderSizeProps {
  /** A text or an element below the bar. Even an empty text makes the header large. */
  subHeader?: ReactNode;
  /** The header's height, if it shouldn't follow from `subHeader`. */
  headerHeight?: number;
}

export function heightOfHeader({ headerHeight, subHeader }: HeaderSizeProps): number {
  const hasSubHeader = subHeader !== undefined && subHeader !== null && subHeader !== false;
  return headerHeight ?? getHeaderHeight(hasSubHeader);
}

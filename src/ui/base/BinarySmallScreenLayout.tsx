/*
 * Draws one of two given layouts: `small` up to a window width of 340 points.
 */
import type { ReactNode } from 'react';

import { useSmallScreen } from './smallScreens';

interface BinarySmallScreenLayoutProps {
  small: ReactNode;
  large: ReactNode;
}

export function BinarySmallScreenLayout({ small, large }: BinarySmallScreenLayoutProps) {
  return useSmallScreen() ? small : large;
}

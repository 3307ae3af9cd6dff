import type { ReactNode } from 'react';
import { G } from 'react-native-svg';

import { importSvg } from './importSvg';

/** Creates an icon in the style of lucide, for what that lacks: round lines on a grid of 24. */
export function importLineIcon(draw: () => ReactNode) {
  return importSvg({
    width: 24,
    height: 24,
    draw: () => (
      <G stroke="currentColor" strokeLinecap="round" strokeLinejoin="round">
        {draw()}
      </G>
    ),
  });
}

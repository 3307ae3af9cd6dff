import type { ComponentProps } from 'react';

import { MireoColorModeProvider } from './colorMode';
import { MireoThemeProvider } from './MireoThemeProvider';

/** Provides a theme and a color mode. Without it, the default theme and "light" are used. */
export function MireoProvider(props: ComponentProps<typeof MireoColorModeProvider>) {
  return (
    <MireoThemeProvider>
      <MireoColorModeProvider {...props} />
    </MireoThemeProvider>
  );
}

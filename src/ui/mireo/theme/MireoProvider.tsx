import type { ComponentProps } from 'react';

import { MireoColorModeProvider } from './colorMode';
import { MireoThemeProvider } from './MireoThemeProvider';

/** Only for those who change theme or mode: without it the default theme and "light" hold. */
export function MireoProvider(props: ComponentProps<typeof MireoColorModeProvider>) {
  return (
    <MireoThemeProvider>
      <MireoColorModeProvider {...props} />
    </MireoThemeProvider>
  );
}

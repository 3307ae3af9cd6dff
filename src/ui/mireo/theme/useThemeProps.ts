import { useMemo } from 'react';

import { useColorMode } from './colorMode';
import { resolveTheme, type ComponentTheme, type States, type ThemeChoice } from './resolveTheme';

/** The props that a component gets from its theme. The caller's own props aren't included. */
export function useThemeProps<Props>(
  theme: ComponentTheme<Props>,
  { variant, size }: ThemeChoice = {},
  { isPressed, isDisabled, isFocused }: States = {},
): Props {
  const { colorMode } = useColorMode();
  return useMemo(
    () => resolveTheme(theme, { variant, size }, colorMode, { isPressed, isDisabled, isFocused }),
    [theme, variant, size, colorMode, isPressed, isDisabled, isFocused],
  );
}

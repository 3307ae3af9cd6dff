import { useMemo } from 'react';

import { useColorMode } from './colorMode';
import { resolveTheme, type ComponentTheme, type States, type ThemeChoice } from './resolveTheme';

/** What a component draws with. The caller's own props aren't among them. */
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

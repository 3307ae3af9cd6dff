import { createContext, use, useMemo, useState, type PropsWithChildren } from 'react';

import { theme as defaultTheme } from './theme';

type Theme = typeof defaultTheme;

interface ThemeValue {
  theme: Theme | undefined;
  setTheme: (theme: Theme) => void;
}

export const MireoThemeContext = createContext<ThemeValue>({
  theme: defaultTheme,
  setTheme: () => {},
});

export function MireoThemeProvider({ children }: PropsWithChildren) {
  const [theme, setTheme] = useState(defaultTheme);
  const value = useMemo(() => ({ theme, setTheme }), [theme]);
  return <MireoThemeContext value={value}>{children}</MireoThemeContext>;
}

export function useTheme(): Theme {
  const { theme } = use(MireoThemeContext);
  if (theme) return theme;
  throw new Error(
    'useTheme: `theme` is undefined. Seems you forgot to wrap your app in `<MireoProvider />`',
  );
}

import { createContext, use, useMemo, useState, type PropsWithChildren } from 'react';

import type { ColorMode } from './resolveTheme';

interface ColorModeValue {
  colorMode: ColorMode | undefined;
  setColorMode: (colorMode: ColorMode) => void;
}

const MireoColorModeContext = createContext<ColorModeValue>({
  colorMode: 'light',
  setColorMode: () => {},
});

export function MireoColorModeProvider({
  initialColorMode = 'light',
  children,
}: PropsWithChildren<{ initialColorMode?: ColorMode }>) {
  const [colorMode, setColorMode] = useState(initialColorMode);
  const value = useMemo(() => ({ colorMode, setColorMode }), [colorMode]);
  return <MireoColorModeContext value={value}>{children}</MireoColorModeContext>;
}

/**
 * Sets the color mode of its children. Without a mode, they keep the surrounding one. Later changes
 * of the prop are ignored.
 */
export function MireoColorModeWrapper({
  colorMode,
  children,
}: PropsWithChildren<{ colorMode?: ColorMode }>) {
  if (!colorMode) return children;
  return <MireoColorModeProvider initialColorMode={colorMode}>{children}</MireoColorModeProvider>;
}

export function useColorMode() {
  const { colorMode, setColorMode } = use(MireoColorModeContext);
  if (colorMode) return { colorMode, setColorMode };
  throw new Error(
    'useColorMode: `colorMode` is undefined. Seems you forgot to wrap your app in `<MireoProvider />`',
  );
}

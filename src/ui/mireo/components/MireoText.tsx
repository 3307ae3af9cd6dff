/*
 * Draws themed text. The look comes from the theme, and the caller's props and `style` come after
 * it, so they win.
 */
import { StyleSheet, Text, type TextProps } from 'react-native';

import type { TextLook } from '../theme/inkThemes';
import { useTheme } from '../theme/MireoThemeProvider';
import { useThemeProps } from '../theme/useThemeProps';

type MireoTextProps = TextProps & TextLook & { hide?: boolean };

export function MireoText({
  variant = 'primary',
  size,
  textAlign,
  isDisabled,
  hide,
  style,
  ...text
}: MireoTextProps) {
  const themed = useThemeProps(useTheme().components.MireoText, { variant, size }, { isDisabled });
  // This return has to follow the hook, because React needs the same hooks on each render.
  if (hide) return null;

  return (
    <Text {...themed} {...text} style={[styles.wrapping, { textAlign }, themed.style, style]} />
  );
}

const styles = StyleSheet.create({ wrapping: { flexShrink: 1 } });

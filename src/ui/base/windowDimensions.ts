import { use, useMemo } from 'react';
import { Dimensions, useWindowDimensions } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

export interface WindowSize {
  width: number;
  height: number;
}

/** The narrowest phone that pages are drawn for. */
export const minPhoneWidth = 320;

const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

export function getWindowDimensions(): WindowSize {
  const { width, height } = Dimensions.get('window');
  return { width, height };
}

/** The window's width, even before it has been measured. */
export function safeGetPhoneWidth(): number {
  const { width } = getWindowDimensions();
  return width > 0 ? width : minPhoneWidth;
}

/** The window's size without status bar, notch and home bar. A change causes a redraw. */
export function useSafeWindowDimensions(): WindowSize {
  const whole = useWindowDimensions();
  const { top, right, bottom, left } = use(SafeAreaInsetsContext) ?? NO_INSETS;
  const width = Math.max(0, whole.width - left - right);
  const height = Math.max(0, whole.height - top - bottom);

  return useMemo(() => ({ width, height }), [width, height]);
}

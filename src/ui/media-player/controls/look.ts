import { StyleSheet } from 'react-native';

import { minTouchSize, rivuzeColorsV2 } from '#ui/tokens';

/** Around a clip that doesn't fill its frame. */
export const SCREEN_COLOR = rivuzeColorsV2.patchText1;

export const frameStyles = StyleSheet.create({
  usualSize: { width: '100%', aspectRatio: 16 / 9 },
  dark: { overflow: 'hidden', backgroundColor: SCREEN_COLOR },
  /** In the middle: the main button, or the spinner in its place. */
  disc: { width: minTouchSize, height: minTouchSize, borderRadius: minTouchSize / 2 },
  centered: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});

import { StyleSheet } from 'react-native';

import { minTouchSize, rivuzeColorsV2 } from '#ui/tokens';

/** The color around a clip that doesn't fill its frame. */
export const SCREEN_COLOR = rivuzeColorsV2.patchText1;

export const frameStyles = StyleSheet.create({
  usualSize: { width: '100%', aspectRatio: 16 / 9 },
  dark: { overflow: 'hidden', backgroundColor: SCREEN_COLOR },
  /** The main button in the middle, or the spinner that replaces it. */
  disc: { width: minTouchSize, height: minTouchSize, borderRadius: minTouchSize / 2 },
  centered: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});

/*
 * Shared look of the weekly report's sections: the icon size, the highlight's color, and the
 * styles for a section's box, rows and texts.
 */
import { StyleSheet } from 'react-native';

import {
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

export const ICON_SIZE = 24;
/** The color of the highlight's change and goal. */
export const HIGHLIGHT_COLOR = selectV2ColorFromKeyForMireoLite('brandText', 'brand650');

/**
 * In `title` and `message`, `color` follows the spread font so that it wins.
 */
export const sectionStyles = StyleSheet.create({
  section: { padding: rivuzeSpacing.outsideGutter, gap: rivuzeSpacing.base },
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  message: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800 },
});

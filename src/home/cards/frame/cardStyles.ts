import { StyleSheet } from 'react-native';

import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export const HEADER_ICON_SIZE = 16;

/** Styles that all cards of this family share. */
export const cardStyles = StyleSheet.create({
  gutters: { paddingHorizontal: rivuzeSpacing.outsideGutter },
  statement: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
  note: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  link: rivuzeFontsV2.cardLink,
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
});

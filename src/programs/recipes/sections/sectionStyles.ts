import { StyleSheet } from 'react-native';

import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

/** Styles that all sections of a recipe share. */
export const sectionStyles = StyleSheet.create({
  line: { borderBottomWidth: 1, borderBottomColor: rivuzeColorsV2.core300 },
  subtitle: { ...rivuzeFontsV2.capsBase, color: rivuzeColorsV2.secondaryText },
});

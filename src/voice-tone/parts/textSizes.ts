import { StyleSheet } from 'react-native';

// Styles with only a font size, for texts that have all other styles.
export const { mediumText, baseText } = StyleSheet.create({
  mediumText: { fontSize: 18 },
  baseText: { fontSize: 14 },
});

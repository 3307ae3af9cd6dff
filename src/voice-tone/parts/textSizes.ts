import { StyleSheet } from 'react-native';

// Font sizes alone, for a text that brings the rest.
export const { mediumText, baseText } = StyleSheet.create({
  mediumText: { fontSize: 18 },
  baseText: { fontSize: 14 },
});

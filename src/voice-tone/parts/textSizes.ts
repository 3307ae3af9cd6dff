import { StyleSheet } from 'react-native';

// Font sizes alone, for a text that brings the rest.
export const { extraLargeText, largeText, mediumText, baseText, smallText, miniText } =
  StyleSheet.create({
    extraLargeText: { fontSize: 28 },
    largeText: { fontSize: 22 },
    mediumText: { fontSize: 18 },
    baseText: { fontSize: 14 },
    smallText: { fontSize: 12 },
    miniText: { fontSize: 8 },
  });

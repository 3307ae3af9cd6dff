import type { TextStyle } from 'react-native';

/** This makes the browser's drop-down list large enough for a finger. */
export const systemLook: TextStyle = {
  height: 56,
  paddingHorizontal: 16,
  borderWidth: 0,
  borderRadius: 8,
  backgroundColor: '#EDF2F2',
  fontFamily: 'system-ui',
  fontSize: 20,
};

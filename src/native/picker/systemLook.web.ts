import type { TextStyle } from 'react-native';

/** A bare drop-down list is too small for a finger. */
export const systemLook: TextStyle = {
  height: 56,
  paddingHorizontal: 12,
  borderWidth: 0,
  borderRadius: 8,
  backgroundColor: '#7676801f',
  fontFamily: 'system-ui',
  fontSize: 20,
};

import type { TextStyle } from 'react-native';

/** The system draws a phone's picker. In dark mode it would write white on our white pages. */
export const systemLook: TextStyle = { color: 'black' };

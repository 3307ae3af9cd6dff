import type { TextStyle } from 'react-native';

/** A phone dresses its picker itself. */
export const systemLook: TextStyle = {};

import type { TextStyle } from 'react-native';

/** A phone's picker needs no styles, as the system draws it. */
export const systemLook: TextStyle = {};

import { Platform } from 'react-native';

/**
 * The name of a typeface on this system. iOS uses the name inside the file, and all others the
 * file's name.
 */
export const nameFace = (fileName: string, innerName: string): string =>
  Platform.OS === 'ios' ? innerName : fileName;

/**
 * Whether a typeface needs `fontStyle` beside its name. Without it, iOS takes the upright one of the
 * same family. With it, Android finds none.
 */
export const needsItalicStyle = (face = ''): boolean =>
  Platform.OS === 'ios' && face.endsWith('Italic');

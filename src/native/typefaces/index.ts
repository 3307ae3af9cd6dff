import { Platform } from 'react-native';

/**
 * The name of a typeface on this system. iOS uses the name inside the file, and all others the
 * file's name.
 */
export const nameFace = (fileName: string, innerName: string): string =>
  Platform.OS === 'ios' ? innerName : fileName;

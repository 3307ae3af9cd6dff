import { Platform } from 'react-native';

/** What this system calls a face: iOS goes by the name inside its file, all others by the file's own. */
export const nameFace = (fileName: string, innerName: string): string =>
  Platform.OS === 'ios' ? innerName : fileName;

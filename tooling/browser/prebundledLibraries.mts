import { listDependencies } from './resolution.mts';

/** The browser never loads these: the simulated phone answers in their place. */
export const FOR_THE_PHONE_ALONE = [
  '@babel/runtime',
  '@dr.pogodin/react-native-fs',
  '@react-native-async-storage/async-storage',
  '@react-native-camera-roll/camera-roll',
  '@react-native-community/datetimepicker',
  '@react-native-community/netinfo',
  'react-native-get-random-values',
  'react-native-permissions',
  'react-native-webview',
];

/** Imported by many paths, and fit to be served as they are. */
const SERVED_AS_THEY_ARE = [
  '@apollo/client',
  '@expo-google-fonts/',
  '@noble/hashes',
  'lucide-react-native',
];

/** A path into a library belongs here if the dev server says it "does not provide an export". */
const PATHS_INTO_LIBRARIES = ['protobufjs/minimal', 'react-dom/client'];

/** What the dev server bundles once, before the first page asks for it. */
export function listPrebundledLibraries(): string[] {
  const leftOut = [...FOR_THE_PHONE_ALONE, ...SERVED_AS_THEY_ARE];
  const libraries = listDependencies().filter(
    (name) => !leftOut.some((beginning) => name.startsWith(beginning)),
  );
  return [...libraries, ...PATHS_INTO_LIBRARIES];
}

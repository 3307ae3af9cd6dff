import { listDependencies } from './resolution.mts';

/** Libraries that the browser never loads, because the simulated phone replaces them. */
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

/** Libraries that many paths import, and that can be served as they are. */
const SERVED_AS_THEY_ARE = [
  '@apollo/client',
  '@expo-google-fonts/',
  '@noble/hashes',
  'lucide-react-native',
];

/** Paths into libraries. Add one if the dev server says that it "does not provide an export". */
const PATHS_INTO_LIBRARIES = ['protobufjs/minimal', 'react-dom/client'];

/** The libraries that the dev server bundles once, before the first page needs them. */
export function listPrebundledLibraries(): string[] {
  const leftOut = [...FOR_THE_PHONE_ALONE, ...SERVED_AS_THEY_ARE];
  const libraries = listDependencies().filter(
    (name) => !leftOut.some((beginning) => name.startsWith(beginning)),
  );
  return [...libraries, ...PATHS_INTO_LIBRARIES];
}

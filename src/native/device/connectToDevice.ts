// This adds a secure random source, which the phone's engine doesn't have.
import 'react-native-get-random-values';
import type { Phone } from '../Phone';
import { libraryModules } from './libraryModules';
import { listenToShell } from './listenToShell';
import { logUnhandledRejections } from './logUnhandledRejections';
import { findShellModule } from './shellModules';

/** Connects to the real phone: the modules of the native shell, and those from libraries. */
export function connectToDevice(): Phone {
  if (!__DEV__) logUnhandledRejections();

  return {
    findModule: (name) => libraryModules.get(name)?.module ?? findShellModule(name),
    listen(moduleName, eventName, listener) {
      const listenToLibrary = libraryModules.get(moduleName)?.events?.[eventName];
      return listenToLibrary?.(listener) ?? listenToShell(moduleName, eventName, listener);
    },
    fetch: (url, init) => fetch(url, init),
  };
}

// The phone's engine has no secure random source of its own.
import 'react-native-get-random-values';
import { NativeEventEmitter, NativeModules } from 'react-native';

import type { Phone } from '../Phone';
import { libraryModules } from './libraryModules';

/** The real phone: the modules of the native shell, and those that a library provides. */
export function connectToDevice(): Phone {
  return {
    findModule: (name) => libraryModules.get(name)?.module ?? NativeModules[name] ?? undefined,

    listen(moduleName, eventName, listener) {
      const listenToLibrary = libraryModules.get(moduleName)?.events?.[eventName];
      if (listenToLibrary) return listenToLibrary(listener);

      const emitter = new NativeEventEmitter(NativeModules[moduleName]);
      const subscription = emitter.addListener(eventName, listener);
      return () => subscription.remove();
    },

    fetch: (url, init) => fetch(url, init),
  };
}

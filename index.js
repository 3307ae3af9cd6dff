// What the phone's native shell loads.
import AsyncStorage from '@react-native-async-storage/async-storage';
import { AppRegistry, I18nManager } from 'react-native';

import { name } from './app.json';

// The one built-in function that the application calls and the phone's engine lacks.
if (!Array.prototype.toSorted) {
  Object.defineProperty(Array.prototype, 'toSorted', {
    configurable: true,
    writable: true,
    /** @this {unknown[]} @param {(one: unknown, other: unknown) => number} [compare] */
    value: function toSorted(compare) {
      return this.slice().sort(compare);
    },
  });
}

// The pages are in English: a phone in Arabic would mirror them.
I18nManager.allowRTL(false);

// Required, not imported: the simulated phone has to stand before the application loads, and a
// release bundle must hold none of it.
if (__DEV__) require('#simulator/development-build');

/** @type {typeof import('#native')} */
const { assertOneKeyValueStore, isAndroid } = require('#native');

// The simulated phone has a store of its own.
if (isAndroid() && !globalThis.phoneHost) assertOneKeyValueStore(AsyncStorage);

/** @type {typeof import('#app')} */
const { App, initializeApp } = require('#app');

initializeApp();
AppRegistry.registerComponent(name, () => App);

// Android runs timers, and with them `fetch`, only while a page is open or a task runs. So the shell
// starts this one with all that it has for the application in the background, and ends it.
AppRegistry.registerHeadlessTask('StayAwake', () => () => new Promise(() => {}));

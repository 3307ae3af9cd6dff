// What the phone's native shell loads.
import { AppRegistry } from 'react-native';

import { name } from './app.json';

// Required, not imported: the simulated phone has to stand before the application loads, and a
// release bundle must hold none of it.
if (__DEV__) require('#simulator/development-build');

/** @type {typeof import('#app')} */
const { App, initializeApp } = require('#app');

initializeApp();
AppRegistry.registerComponent(name, () => App);

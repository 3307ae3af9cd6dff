// One line for each module. What it exports are its controls: `simulatedPhone.network`.
export { appState } from './modules/appState';
export { authentication } from './modules/authentication';
export { buildConfiguration } from './modules/buildConfiguration';
export { clock } from './modules/clock';
export { storage } from './modules/keyValueStore';
export { network } from './modules/network';

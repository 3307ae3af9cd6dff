// One line for each module. What it exports are its controls: `simulatedPhone.network`.
export { analytics } from './modules/analytics';
export { appState } from './modules/appState';
export { authentication } from './modules/authentication';
export { buildConfiguration } from './modules/buildConfiguration';
export { build } from './modules/buildInfo';
export { clock } from './modules/clock';
export { deviceLogs } from './modules/deviceLogs';
export { identityPool } from './modules/idenzaAuthentication';
export { storage } from './modules/keyValueStore';
export { log } from './modules/log';
export { metrics } from './modules/metrics';
export { network } from './modules/network';
export { platform } from './modules/platform';
export { safeArea } from './modules/safeArea';
export { synchronousConfiguration } from './modules/synchronousConfiguration';

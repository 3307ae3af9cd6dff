export { nativeFetch } from './nativeFetch';
export { NativeModuleMissingError } from './nativeModule';
export type { Phone, PhoneHost } from './Phone';

// One line for each module of the phone.
export * from './modules/accessory';
export * from './modules/analytics';
export * from './modules/appState';
export * from './modules/authentication';
export * from './modules/bandStates';
export * from './modules/buildConfiguration';
export * from './modules/buildInfo';
export * from './modules/clock';
export * from './modules/connectivity';
export * from './modules/connectivityEvent';
export * from './modules/dataPipeline';
export * from './modules/dataPipelineDiagnostics';
export * from './modules/devices';
export * from './modules/healthStore';
export * from './modules/idenzaAuthentication';
export * from './modules/keyExchange';
export * from './modules/keyValueStore';
export * from './modules/log';
export * from './modules/messageBus';
export * from './modules/metrics';
export * from './modules/network';
export * from './modules/permissions';
export * from './modules/platform';

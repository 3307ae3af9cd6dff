export { nativeFetch } from './nativeFetch';
export { NativeModuleMissingError } from './nativeModule';
export type { Phone, PhoneHost } from './Phone';

// One line for each module of the phone.
export * from './modules/appState';
export * from './modules/authentication';
export * from './modules/buildConfiguration';
export * from './modules/clock';
export * from './modules/keyValueStore';
export * from './modules/network';

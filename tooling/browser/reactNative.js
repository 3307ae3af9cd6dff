// What `react-native` means in the browser preview and in the tests: the browser's toolkit, and
// the little that our libraries ask for and it lacks.
//
// The dev server bundles this file into libraries a second time, so whatever it comes to keep
// must live on `globalThis`.

export * from 'react-native-web';

export const TurboModuleRegistry = {
  get: () => null,
  getEnforcing: () => null,
};

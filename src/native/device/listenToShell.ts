import { NativeEventEmitter, type NativeModule } from 'react-native';

import { findShellModule, logOnDevice } from './shellModules';

const sendsEvents = (module: object): module is NativeModule =>
  typeof Reflect.get(module, 'addListener') === 'function';

/** A shell without the module never sends its events. The application goes on without them. */
export function listenToShell(
  moduleName: string,
  eventName: string,
  listener: (payload: unknown) => void,
): () => void {
  const module = findShellModule(moduleName);
  if (!module || !sendsEvents(module)) {
    const missing = `This phone has no native module "${moduleName}" that sends events`;
    logOnDevice('NativeEvent', `${missing}: nobody will hear of ${eventName}.`);
    return () => {};
  }
  const subscription = new NativeEventEmitter(module).addListener(eventName, listener);
  return () => subscription.remove();
}

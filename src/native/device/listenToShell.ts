import { DeviceEventEmitter, NativeEventEmitter } from 'react-native';

import { findShellModule, logOnDevice } from './shellModules';

type EventSender = NonNullable<ConstructorParameters<typeof NativeEventEmitter>[0]>;

const sendsEvents = (module: object): module is EventSender =>
  typeof Reflect.get(module, 'addListener') === 'function';

/**
 * Listens to an event of the native shell. Modules that send events want to know who listens. If
 * there's no such module, the shell may still send the event.
 */
export function listenToShell(
  moduleName: string,
  eventName: string,
  listener: (payload: unknown) => void,
): () => void {
  const module = findShellModule(moduleName);
  const isTold = module !== undefined && sendsEvents(module);
  if (!isTold) {
    const missing = `This phone has no native module "${moduleName}" that sends events`;
    logOnDevice('NativeEvent', `${missing}: perhaps nobody will hear of ${eventName}.`);
  }
  const subscription = isTold
    ? new NativeEventEmitter(module).addListener(eventName, listener)
    : DeviceEventEmitter.addListener(eventName, listener);
  return () => subscription.remove();
}

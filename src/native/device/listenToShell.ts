import { DeviceEventEmitter, NativeEventEmitter } from 'react-native';

import { findShellModule, logOnDevice } from './shellModules';

type EventSender = NonNullable<ConstructorParameters<typeof NativeEventEmitter>[0]>;

const sendsEvents = (module: object): module is EventSender =>
  typeof Reflect.get(module, 'addListener') === 'function';

/**
 * A module that sends events wants to know who listens. Without one, a shell may still send the event
 * by itself.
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

import type { Bridge } from '../engine/createBridge';
import { animationModules } from './animation';
import { lifeModules } from './applicationLife';
import type { DatePickers } from './datePickers';
import type { Device } from './Device';
import { dialogModules } from './dialogs';
import { handsetModules } from './handset';
import { libraryModules } from './libraries';
import { networkingModules } from './networking';

/** One of the application's own modules: the simulated phone answers, and sends its events. */
function findOwnModule(name: string, { phone, emit }: Device): object | undefined {
  const module = phone.findModule(name);
  if (!module) return undefined;

  const heard = new Set<string>();
  const emitter = {
    addListener(eventName: string) {
      if (heard.has(eventName)) return;
      heard.add(eventName);
      phone.listen(name, eventName, (payload) => emit(eventName, payload));
    },
    removeListeners() {},
  };
  return new Proxy(module, {
    get: (_target, member) => Reflect.get(emitter, member) ?? Reflect.get(module, member),
  });
}

/** Finds any native module by its name. Each is made when it is first asked for. */
export function createModules(
  device: Device,
  datePickers: DatePickers,
  bridge: Bridge,
  onCall?: (call: string, args: readonly unknown[]) => void,
) {
  const provided = {
    ...handsetModules(device),
    ...lifeModules(device),
    ...dialogModules(device),
    ...networkingModules(device),
    ...animationModules(device),
    ...libraryModules(device),
    ...datePickers.modules,
  };
  const found = new Map<string, object | undefined>();

  function find(name: string): object | undefined {
    const hear = (functionName: string, args: readonly unknown[]) =>
      onCall?.(`${name}.${functionName}`, args);
    if (Object.hasOwn(provided, name)) {
      return bridge.expose(Reflect.get(provided, name), { onCall: hear });
    }
    const own = findOwnModule(name, device);
    // Both forms exist among shells, and the application has to read either.
    const form = device.system === 'ios' ? 'getConstants' : 'plain';
    return own && bridge.expose(own, { form, onCall: hear });
  }

  return (name: string): object | undefined => {
    if (!found.has(name)) found.set(name, find(name));
    return found.get(name);
  };
}

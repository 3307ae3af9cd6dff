import type { Phone } from '#native';

import { isFunction } from '../engine/values';

/**
 * Calls one of the simulated phone's own modules, for a library that has the same function under
 * another name.
 */
export function callPhone(phone: Phone, call: string, ...args: unknown[]): unknown {
  const [moduleName = '', functionName = ''] = call.split('.');
  const module = phone.findModule(moduleName);
  const member: unknown = module && Reflect.get(module, functionName);
  if (!isFunction(member)) throw new Error(`The simulated phone has no ${call}.`);
  return member(...args);
}

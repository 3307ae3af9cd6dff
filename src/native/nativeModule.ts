import { connectedPhone } from './connectedPhone';

export class NativeModuleMissingError extends Error {
  override name = 'NativeModuleMissingError';

  constructor(moduleName: string) {
    super(`This phone has no native module "${moduleName}".`);
  }
}

/** Whether this phone can do what the module is for: a handle's members throw where it is missing. */
export function hasNativeModule(name: string): boolean {
  return connectedPhone.findModule(name) !== undefined;
}

/** What promises and React's tools look for on every export. Asking for these isn't a use. */
const PROBED_MEMBERS = new Set(['then', '$$typeof']);

/**
 * The typed handle of a native module. The module is looked up when it is used, so a phone that
 * lacks one fails there, by name, and not while the application loads. Where each system has its own
 * name for it, the phone's counts.
 */
export function nativeModule<Contract extends object>(
  name: string,
  ...otherNames: string[]
): Contract {
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- The phone is trusted to keep it.
  return new Proxy({} as Contract, {
    get(_target, member) {
      if (typeof member === 'symbol' || PROBED_MEMBERS.has(member)) return undefined;

      const phoneName = [name, ...otherNames].find(hasNativeModule) ?? name;
      const module = connectedPhone.findModule(phoneName);
      if (!module) throw new NativeModuleMissingError(name);
      return Reflect.get(module, member);
    },
  });
}

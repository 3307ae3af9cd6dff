import { connectedPhone } from './connectedPhone';

export class NativeModuleMissingError extends Error {
  override name = 'NativeModuleMissingError';

  constructor(moduleName: string) {
    super(`This phone has no native module "${moduleName}".`);
  }
}

/** Whether this phone has the module. If not, its handle's members throw. */
export function hasNativeModule(name: string): boolean {
  return connectedPhone.findModule(name) !== undefined;
}

/**
 * Members that promises and React's tools read on every export. Reading them doesn't count as use.
 */
const PROBED_MEMBERS = new Set(['then', '$$typeof']);

/**
 * Returns a typed handle of a native module. The module is only looked up when it's used, so if a
 * phone lacks it, that fails there, with its name, and not while the application loads. If the
 * systems have different names for it, the phone's is used.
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

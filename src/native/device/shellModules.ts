import { NativeModules } from 'react-native';

const found = new Map<string, object>();

/**
 * Constants are plain properties in modules of the old style. A module that was made from a
 * specification offers them by `getConstants()` alone: here, both read alike.
 */
function withConstants(module: object): object {
  let constants: object | undefined;
  function readConstants(): object {
    const read: unknown = Reflect.get(module, 'getConstants');
    constants ??= Object(typeof read === 'function' ? read.call(module) : undefined);
    return constants ?? {};
  }

  return new Proxy(
    {},
    {
      get: (_target, member) => Reflect.get(module, member) ?? Reflect.get(readConstants(), member),
    },
  );
}

/** A module of the application's own native shell, if that has it. */
export function findShellModule(name: string): object | undefined {
  const known = found.get(name);
  if (known) return known;

  const module: unknown = NativeModules[name];
  if (typeof module !== 'object' || module === null) return undefined;
  const readable = withConstants(module);
  found.set(name, readable);
  return readable;
}

/** For what goes wrong below the application's own log. Never throws, as that log doesn't. */
export function logOnDevice(tag: string, message: string): void {
  const log = findShellModule('Log');
  const write: unknown = log && Reflect.get(log, 'write');
  if (typeof write === 'function') write('error', tag, message);
  else console.warn(`${tag}: ${message}`);
}

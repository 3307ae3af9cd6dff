import { NativeModules } from 'react-native';

const found = new Map<string, object>();

/**
 * Makes constants readable as plain properties. Older modules have them in this form, but those
 * whose native side is generated from a contract only have `getConstants()`.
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

/** Finds a module of the application's own native shell. Undefined if it isn't there. */
export function findShellModule(name: string): object | undefined {
  const known = found.get(name);
  if (known) return known;

  const module: unknown = NativeModules[name];
  if (typeof module !== 'object' || module === null) return undefined;
  const readable = withConstants(module);
  found.set(name, readable);
  return readable;
}

/** Logs failures that the application's own log can't handle. Never throws, like that log. */
export function logOnDevice(tag: string, message: string): void {
  const log = findShellModule('Log');
  const write: unknown = log && Reflect.get(log, 'write');
  if (typeof write === 'function') write('error', tag, message);
  else console.warn(`${tag}: ${message}`);
}

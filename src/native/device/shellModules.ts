import { NativeModules } from 'react-native';

const found = new Map<string, object>();

/**
 * Adapts a module to its contract. Constants become plain properties: older modules have them in
 * this form, but those whose native side is generated from a contract only have `getConstants()`.
 * Functions answer null for "none", as on Android: on iOS, a promise without a value gives
 * undefined.
 */
function adaptModule(module: object): object {
  let constants: object | undefined;
  function readConstants(): object {
    const read: unknown = Reflect.get(module, 'getConstants');
    constants ??= Object(typeof read === 'function' ? read.call(module) : undefined);
    return constants ?? {};
  }

  return new Proxy(
    {},
    {
      get(_target, member) {
        const own: unknown = Reflect.get(module, member) ?? Reflect.get(readConstants(), member);
        if (typeof own !== 'function') return own;
        return (...given: unknown[]): unknown => {
          const answer: unknown = Reflect.apply(own, module, given);
          return answer instanceof Promise ? answer.then((value) => value ?? null) : answer;
        };
      },
    },
  );
}

/** Finds a module of the application's own native shell. Undefined if it isn't there. */
export function findShellModule(name: string): object | undefined {
  const known = found.get(name);
  if (known) return known;

  const module: unknown = NativeModules[name];
  if (typeof module !== 'object' || module === null) return undefined;
  const adapted = adaptModule(module);
  found.set(name, adapted);
  return adapted;
}

/** Logs failures that the application's own log can't handle. Never throws, like that log. */
export function logOnDevice(tag: string, message: string): void {
  const log = findShellModule('Log');
  const write: unknown = log && Reflect.get(log, 'write');
  if (typeof write === 'function') write('error', tag, message);
  else console.warn(`${tag}: ${message}`);
}

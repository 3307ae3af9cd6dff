import { type AnyFunction, isFunction, isRecord } from './values';

/** Lets the application run, and catches what it throws. */
export type Enter = (work: () => unknown) => void;

/** The border between the native side and the bundle. As on a phone, only JSON and functions cross it. */
export interface Bridge {
  enter: Enter;
  /** A native module, as the bundle sees it. */
  expose(module: object, options?: ExposeOptions): object;
}

interface ExposeOptions {
  /** How the bundle reads the module's constants. */
  form?: ConstantsForm;
  /** Hears of each call, with its original arguments. */
  onCall?: (functionName: string, args: readonly unknown[]) => void;
}

/** Modules of the old style have their constants as plain properties, newer ones in `getConstants()`. */
export type ConstantsForm = 'plain' | 'getConstants';

/** Copies a value, so that the two sides never share an object. */
export function copy(value: unknown): unknown {
  const json: string | undefined = JSON.stringify(value);
  return json === undefined ? undefined : JSON.parse(json);
}

export function createBridge(enter: Enter): Bridge {
  function takeArgument(value: unknown): unknown {
    if (!isFunction(value)) return copy(value);
    return (...args: unknown[]) => enter(() => value(...args.map(copy)));
  }

  function toError(thrown: unknown): Error {
    const error = new Error(thrown instanceof Error ? thrown.message : String(thrown));
    return Object.assign(error, isRecord(thrown) && 'code' in thrown ? { code: thrown.code } : {});
  }

  function answer(result: unknown): unknown {
    if (!(result instanceof Promise)) return copy(result);
    return result.then(copy, (error: unknown) => {
      throw toError(error);
    });
  }

  function exposeFunction(native: AnyFunction): AnyFunction {
    return (...args) => {
      try {
        return answer(native(...args.map(takeArgument)));
      } catch (error) {
        throw toError(error);
      }
    };
  }

  function expose(module: object, { form = 'plain', onCall }: ExposeOptions = {}): object {
    const functions = new Map<PropertyKey, AnyFunction>();
    const readConstant = (_target: object, name: PropertyKey) => {
      const member: unknown = Reflect.get(module, name);
      return isFunction(member) ? undefined : copy(member);
    };
    const constants = new Proxy({}, { get: readConstant });
    if (form === 'getConstants') functions.set('getConstants', () => constants);

    return new Proxy(
      {},
      {
        get(target, name) {
          const known = functions.get(name);
          if (known) return known;
          const member: unknown = Reflect.get(module, name);
          if (!isFunction(member)) return form === 'plain' ? readConstant(target, name) : undefined;
          const call = exposeFunction(member);
          const exposed: AnyFunction = (...args) => {
            onCall?.(String(name), args);
            return call(...args);
          };
          functions.set(name, exposed);
          return exposed;
        },
      },
    );
  }

  return { enter, expose };
}

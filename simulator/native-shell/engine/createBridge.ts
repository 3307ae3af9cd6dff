import { type AnyFunction, isFunction, isRecord, type Realm } from './Realm';

/** Lets the application run, and catches what it throws. */
export type Enter = (work: () => unknown) => void;

/** The border between Node and the bundle. As on a phone, only JSON and functions cross it. */
export interface Bridge {
  enter: Enter;
  /** Made anew from the bundle's own classes. */
  inward(value: unknown): unknown;
  /** A native module, as the bundle sees it. */
  expose(module: object, options?: ExposeOptions): object;
}

interface ExposeOptions {
  /** How the bundle gets at constants. */
  form?: ConstantsForm;
  /** Hears of each call, with the arguments as they were given. */
  onCall?: (functionName: string, args: readonly unknown[]) => void;
}

/** Modules of the old style have their constants as plain properties, newer ones in `getConstants()`. */
export type ConstantsForm = 'plain' | 'getConstants';

function outward(value: unknown): unknown {
  const json: string | undefined = JSON.stringify(value);
  return json === undefined ? undefined : JSON.parse(json);
}

export function createBridge(realm: Realm, enter: Enter): Bridge {
  function inward(value: unknown): unknown {
    const json: string | undefined = JSON.stringify(value);
    return json === undefined ? undefined : realm.JSON.parse(json);
  }

  function takeArgument(value: unknown): unknown {
    if (!isFunction(value)) return outward(value);
    return (...args: unknown[]) => enter(() => value(...args.map(inward)));
  }

  function toError(thrown: unknown): Error {
    const error = new realm.Error(thrown instanceof Error ? thrown.message : String(thrown));
    return Object.assign(error, isRecord(thrown) && 'code' in thrown ? { code: thrown.code } : {});
  }

  function answer(result: unknown): unknown {
    if (!(result instanceof Promise)) return inward(result);
    return new realm.Promise((resolve, reject) => {
      result.then(
        (value) => resolve(inward(value)),
        (error: unknown) => reject(toError(error)),
      );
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
      return isFunction(member) ? undefined : inward(member);
    };
    const constants = new Proxy(realm.Object(), { get: readConstant });
    if (form === 'getConstants') functions.set('getConstants', () => constants);

    return new Proxy(realm.Object(), {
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
    });
  }

  return { enter, inward, expose };
}

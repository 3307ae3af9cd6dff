/*
 * Creates a separate JavaScript realm with `node:vm`, deletes the built-ins listed below from it,
 * and returns its global object with a function that runs scripts there. The deletion comes before
 * the engine is returned, so a bundle misses these features from its first line. Scripts run by
 * one engine share its globals, while a second engine starts with fresh ones.
 */
import vm from 'node:vm';

import type { Realm } from './Realm';

/** What Node's engine has and the phone's lacks. Relying on it has to fail here too. */
const LACKING = [
  'Atomics',
  'FinalizationRegistry',
  'Iterator',
  'SharedArrayBuffer',
  'WebAssembly',
  'Array.fromAsync',
  'Intl.DisplayNames',
  'Intl.DurationFormat',
  'Intl.ListFormat',
  'Intl.Locale',
  'Intl.PluralRules',
  'Intl.RelativeTimeFormat',
  'Intl.Segmenter',
  'Map.groupBy',
  'Object.groupBy',
  'Promise.try',
  'Promise.withResolvers',
  'Set.prototype.difference',
  'Set.prototype.intersection',
  'Set.prototype.isDisjointFrom',
  'Set.prototype.isSubsetOf',
  'Set.prototype.isSupersetOf',
  'Set.prototype.symmetricDifference',
  'Set.prototype.union',
];

const STACK_DEPTH = 50;

export interface Engine {
  realm: Realm;
  /** Runs a script there. Its errors name the file. */
  run(script: string, filename: string): void;
}

export function createEngine(): Engine {
  const context = vm.createContext();
  const realm: Realm = vm.runInContext('globalThis', context);
  // This sets the limit on the realm's own `Error`, so stacks made on this side keep their length.
  realm.Error.stackTraceLimit = STACK_DEPTH;

  for (const path of LACKING) {
    // `Set.prototype.union` is split into the owner `Set.prototype` and the name `union`. A path
    // without a dot leaves no names to walk, so the owner is the global object itself.
    const names = path.split('.');
    const last = names.pop() ?? '';
    const owner: unknown = names.reduce<unknown>(
      (value, name) => (value instanceof realm.Object ? Reflect.get(value, name) : undefined),
      realm,
    );
    // The check needs the realm's own `Object`, since its objects don't inherit from the one on
    // this side. A path whose owner doesn't exist is passed over.
    if (owner instanceof realm.Object) Reflect.deleteProperty(owner, last);
  }
  return {
    realm,
    run: (script, filename) => void new vm.Script(script, { filename }).runInContext(context),
  };
}

import { pause } from '../touch/pause';
import type { Screen } from '../views/createScreen';
import { describeUnfit, findUnfit, type Property } from './Annotation';
import { componentsAround } from './componentsAround';
import { examineViews } from './examineViews';

/** What the native sides take, as their generated code will check it on a phone. */
export interface NativeInterfaces {
  /** The props of each view, by its kind. */
  views: Readonly<Record<string, readonly Property[]>>;
  /** The parameters of each native function, as "RNCNetInfo.configure". */
  functions: Readonly<Record<string, readonly Property[]>>;
  /** The fonts that are part of the application's package. */
  fonts: readonly string[];
}

export interface Fault {
  fault: string;
  /** Where the components are in the bundle that caused the fault, the innermost first. */
  components: readonly string[];
}

export interface Examiner {
  /** Compares a call's arguments with the parameters of the native function. */
  examineCall(call: string, args: readonly unknown[]): void;
  examineScreen(screen: Screen): Promise<void>;
  /** Answers each fault once, and forgets it. */
  takeFaults(): Fault[];
}

const SECOND_LOOK_MS = 1000;

/** Finds what an application would do wrong on a phone, even if it runs here. */
export function createExaminer(interfaces: NativeInterfaces): Examiner {
  const found = new Map<string, Fault>();
  const add = (fault: string, components: readonly string[] = []) =>
    found.set(fault, found.get(fault) ?? { fault, components });

  return {
    takeFaults() {
      const faults = [...found.values()];
      found.clear();
      return faults;
    },

    examineCall(call, args) {
      const params = interfaces.functions[call];
      if (!params) return;
      // Android refuses any other number of arguments, and on iOS a promise's callbacks land in the
      // wrong places.
      if (args.length !== params.length) {
        add(`${call} got ${args.length} arguments, and takes ${params.length}.`);
        return;
      }
      const given = Object.fromEntries(params.map(({ name }, index) => [name, args[index]]));
      const unfit = findUnfit(given, params);
      if (unfit) add(describeUnfit(call, unfit, given[unfit.name]));
    },

    async examineScreen(screen) {
      const look = () => examineViews(screen, interfaces);
      const seen = new Set(look().map(({ fault }) => fault));
      if (seen.size === 0) return;

      // Views that are gone after a moment belonged to a page on its way in or out.
      await pause(SECOND_LOOK_MS);
      for (const { view, fault } of look()) {
        if (seen.has(fault)) add(fault, componentsAround(view));
      }
    },
  };
}

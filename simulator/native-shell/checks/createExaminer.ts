import { createRequire } from 'node:module';
import { basename, join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';

import type { PhoneSystem } from '../engine/Realm';
import type { Screen } from '../views/createScreen';
import { describeUnfit, findUnfit } from './Annotation';
import { componentsAround } from './componentsAround';
import { examineViews } from './examineViews';
import { readSpecifications, type Specifications } from './readSpecifications';

export interface Examiner {
  /** Compares a call of a native function with what that takes. */
  examineCall(call: string, args: readonly unknown[]): void;
  examineScreen(screen: Screen): Promise<void>;
  /** Each fault once, with the files that it comes from. */
  findings(): string[];
}

function listLinkedFonts(): Set<string> {
  const projectRequire = createRequire(join(process.cwd(), 'package.json'));
  const { assets }: { assets: string[] } = projectRequire('./react-native.config.js');
  return new Set(assets.map((file) => basename(file, '.ttf')));
}

const SECOND_LOOK_MS = 1000;

const specificationsOf = new Map<PhoneSystem, Specifications>();

/** Sees what an application would do wrong on a phone, though it runs. */
export function createExaminer(system: PhoneSystem): Examiner {
  const specifications = specificationsOf.get(system) ?? readSpecifications(system);
  specificationsOf.set(system, specifications);
  const fonts = listLinkedFonts();
  const found = new Set<string>();

  return {
    findings: () => [...found],

    examineCall(call, args) {
      const params = specifications.functions.get(call) ?? [];
      const given = Object.fromEntries(params.map(({ name }, index) => [name, args[index]]));
      const unfit = findUnfit(given, params);
      if (unfit) found.add(describeUnfit(call, unfit, given[unfit.name]));
    },

    async examineScreen(screen) {
      const look = () => examineViews({ screen, fonts, specifications });
      const seen = new Set(look().map(({ fault }) => fault));
      if (seen.size === 0) return;

      // What is gone in a moment was a page on its way in or out.
      await pause(SECOND_LOOK_MS);
      for (const { view, fault } of look()) {
        if (seen.has(fault)) found.add([fault, ...componentsAround(view)].join('\n    in '));
      }
    },
  };
}

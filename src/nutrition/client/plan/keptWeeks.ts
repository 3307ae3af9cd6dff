import { DateTime } from 'luxon';
import * as v from 'valibot';

import { createPersonMemory, createPersonRecord } from '#platform/authentication';

import type { MacronutrientRatio, MealComponentView } from '../records';
import { Meals, Ratio } from './schemas';

/** A week's menu, as a page shows it. */
interface KeptWeek {
  meals: readonly MealComponentView[];
  /** In percent. */
  ratio: MacronutrientRatio;
  /** The addresses of the meals' pictures, by their asset ids. */
  pictures: Readonly<Record<string, string>>;
}

const KeptWeek: v.GenericSchema<unknown, KeptWeek> = v.object({
  meals: Meals,
  ratio: Ratio,
  pictures: v.record(v.string(), v.string()),
});

/** By their Mondays. */
const record = createPersonRecord('mealPlanWeeks', v.record(v.string(), KeptWeek));
const memory = createPersonMemory<{ weeks?: Promise<Map<string, KeptWeek>> }>(() => ({}));

const readRecord = async () => new Map(Object.entries((await record.read()) ?? {}));

/**
 * What the current person has last seen of the week that begins on this Monday. It stands in for the
 * service at a start without a network.
 */
export function openKeptWeek(monday: DateTime) {
  const held = memory.get();
  const day = monday.toISODate() ?? '';
  const load = () => (held.weeks ??= readRecord());

  return {
    read: async (): Promise<KeptWeek | undefined> => (await load()).get(day),
    async write(week: KeptWeek): Promise<void> {
      const weeks = await load();
      // It's of somebody else, or of before the deletion of all data.
      if (memory.get() !== held) return;
      weeks.set(day, week);
      // Nobody can go back to the weeks before.
      const thisMonday = DateTime.now().startOf('week').toISODate();
      const shown = Array.from(weeks).filter(([other]) => other >= thisMonday);
      await record.write(Object.fromEntries(shown));
    },
  };
}

/** For a deletion of data. */
export const forgetKeptWeeks = memory.clear;

/*
 * Builds one made-up night of sleep, and the stages with which a hypnogram draws it.
 */
import { DateTime } from 'luxon';

import type { HypnogramData, HypnogramStage } from '#ui/biometrics';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

/**
 * The `stage` names must match the keys in `CYCLES`, as those keys become the stages of the
 * intervals.
 */
export const SAMPLE_STAGES: HypnogramStage[] = [
  { stage: 'awake', title: 'Awake', intervalColor: colors.tropical300, muteColor: colors.core600 },
  { stage: 'rem', title: 'REM', intervalColor: colors.space500 },
  { stage: 'light', title: 'Light', intervalColor: colors.space300 },
  { stage: 'deep', title: 'Deep', intervalColor: colors.space400 },
];

/** The minutes of each sleep stage, one cycle after the other. */
const CYCLES = [
  { awake: 15, light: 40, deep: 55, rem: 15 },
  { light: 50, deep: 40, rem: 25 },
  { awake: 10, light: 55, deep: 20, rem: 35 },
  { light: 60, rem: 40, awake: 10 },
];

/**
 * The order of the keys in each cycle is the order of the night. From 22:45, 15 minutes awake
 * reach 23:00 and 40 of light sleep reach 23:40. All cycles make 470 minutes, so the night ends at
 * 06:35.
 */
export function createSampleNight(): HypnogramData {
  let reached = DateTime.local(2024, 3, 4, 22, 45);
  const intervals = CYCLES.flatMap((cycle) =>
    Object.entries<number | undefined>(cycle).map(([stage, minutes]) => {
      // Each interval starts where the last one ended, so there are no gaps. This needs the
      // entries to be handled in order.
      const start = reached;
      reached = start.plus({ minutes });
      return { stage, startTime: start.toISO() ?? '', endTime: reached.toISO() ?? '' };
    }),
  );
  return { intervals };
}

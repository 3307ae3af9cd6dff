/*
 * Turns a page's highlighted stages into the lanes of the hypnogram, with their titles and colors.
 * The wake lane comes from createWakeStage, since its colors also depend on the page and it has
 * blips to color. The other lanes choose between their own color and the muted one. An empty list
 * means no highlighting at all, so every lane then keeps its color.
 */
import type { HypnogramStage } from '#ui/biometrics';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import type { SleepStage } from '../../data/summary';
import { sleepLocalization } from '../../strings';

const { getString } = sleepLocalization;

/** A page that is about time awake. */
export type WakeStagePage = 'TimeToSleep' | 'TimeAwake';

const MUTED = colors.core500;

function createWakeStage(
  highlightedStages: readonly SleepStage[],
  wakeStagePage: WakeStagePage | undefined,
): HypnogramStage {
  const stage = {
    stage: 'Wake',
    title: getString('sleep_hypnogram_stage_wake_title'),
    popoverTitle: getString('sleep_hypnogram_stage_popover_disturbance_title'),
    popoverTitleAlts: [
      getString('sleep_hypnogram_stage_popover_timetosleep_title'),
      getString('sleep_hypnogram_stage_popover_awakeinbed_title'),
    ],
    wakeStagePage,
  };
  const color = colors.tropical300;
  // Without highlights the page doesn't affect these colors; it is only passed along in `stage`.
  if (highlightedStages.length === 0) {
    return { ...stage, intervalColor: color, blipColor: color, muteColor: colors.core600 };
  }

  // The base for the cases below. With Wake highlighted, 'TimeToSleep' changes only the intervals,
  // to core900, while 'TimeAwake' colors intervals and blips. If no page is given, the intervals
  // get their color and the blips stay muted.
  const muted = { ...stage, intervalColor: MUTED, blipColor: MUTED, muteColor: MUTED };
  if (!highlightedStages.includes('Wake')) return muted;
  if (wakeStagePage === 'TimeToSleep') return { ...muted, intervalColor: colors.core900 };
  return {
    ...muted,
    intervalColor: color,
    blipColor: wakeStagePage === 'TimeAwake' ? color : MUTED,
  };
}

/**
 * The lanes of a night's graph. With highlighted stages all others are grey. Without stages the
 * night only has times awake and times asleep.
 */
export function createHypnogramStageConfigs(
  highlightedStages: readonly SleepStage[] = [],
  wakeStagePage?: WakeStagePage,
  isSimplified = false,
): HypnogramStage[] {
  const wake = createWakeStage(highlightedStages, wakeStagePage);
  const colorOf = (stage: SleepStage, color: string) =>
    highlightedStages.length === 0 || highlightedStages.includes(stage) ? color : MUTED;

  // REM, Light and Deep have no lanes here, so 'Asleep' is muted only if Wake is highlighted: with
  // ['REM'] it keeps space400 and the wake lane turns grey.
  if (isSimplified) {
    return [
      wake,
      {
        stage: 'Asleep',
        title: getString('sleep_hypnogram_stage_asleep_title'),
        intervalColor: highlightedStages.includes('Wake') ? MUTED : colors.space400,
      },
    ];
  }
  return [
    wake,
    {
      stage: 'REM',
      title: getString('sleep_hypnogram_stage_rem_title'),
      popoverTitle: getString('sleep_hypnogram_stage_popover_rem_title'),
      intervalColor: colorOf('REM', colors.space500),
    },
    {
      stage: 'Light',
      title: getString('sleep_hypnogram_stage_light_title'),
      popoverTitle: getString('sleep_hypnogram_stage_popover_light_title'),
      intervalColor: colorOf('Light', colors.space300),
    },
    {
      stage: 'Deep',
      title: getString('sleep_hypnogram_stage_deep_title'),
      popoverTitle: getString('sleep_hypnogram_stage_popover_deep_title'),
      intervalColor: colorOf('Deep', colors.space400),
    },
  ];
}

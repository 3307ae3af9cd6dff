import { rivuzeColorsV2 as colors, selectV2ColorFromKeyForMireoLite } from '#ui/tokens';

export type RingType = 'activity' | 'sleep' | 'brask';

/** One band of a ring. The last of a list only ends it: it has no bound, and no visible color. */
export interface ScoreConfig {
  scoreCutoff?: number;
  /** How full the ring is at this bound. 100 is one turn. */
  percentage?: number;
  backgroundColor: string;
  stripColor: string;
  /** The color for a bar that shows the same score. */
  barColor?: string;
}

export const FULL_TURN = 100;
export const USUAL_POINTS_GOAL = 150;

const emptyPlate = selectV2ColorFromKeyForMireoLite('core200', 'coreWhite');
/** The background of a ring's second turn. */
const fullPlate = selectV2ColorFromKeyForMireoLite('core400', 'brand400');

/**
 * The bands of an activity ring: one turn up to the goal, and a second in green up to twice the
 * goal.
 */
export function getActivityRingConfig(goal: number): ScoreConfig[] {
  return [
    {
      scoreCutoff: goal,
      percentage: FULL_TURN,
      backgroundColor: emptyPlate,
      stripColor: colors.tropical400,
      barColor: colors.tropical400,
    },
    {
      scoreCutoff: 2 * goal,
      percentage: 2 * FULL_TURN,
      backgroundColor: fullPlate,
      stripColor: colors.brand600,
      barColor: fullPlate,
    },
    {
      percentage: 2 * FULL_TURN,
      backgroundColor: colors.brand600,
      stripColor: colors.brand600,
      barColor: colors.brand600,
    },
  ];
}

const { coreWhite, space400, tropical300, brand400 } = colors;

const CONFIGS: Record<RingType, ScoreConfig[]> = {
  activity: getActivityRingConfig(USUAL_POINTS_GOAL),
  sleep: [
    { scoreCutoff: 100, percentage: 100, backgroundColor: emptyPlate, stripColor: space400 },
    { percentage: 100, backgroundColor: space400, stripColor: space400 },
  ],
  brask: [
    { scoreCutoff: 85, percentage: 85, backgroundColor: coreWhite, stripColor: tropical300 },
    { scoreCutoff: 100, percentage: 100, backgroundColor: coreWhite, stripColor: brand400 },
    { percentage: 100, backgroundColor: brand400, stripColor: brand400 },
  ],
};

export function getRingConfigFromType(type: RingType): readonly ScoreConfig[] {
  return CONFIGS[type];
}

/**
 * Converts a score to a percentage. It grows evenly between two bounds, and stops at the largest
 * percentage.
 */
export function getScoreToPercent(configs: readonly ScoreConfig[], score: number): number {
  if (!(score > 0)) return 0;

  let from = { score: 0, percentage: 0 };
  for (const { scoreCutoff, percentage = 0 } of configs) {
    if (scoreCutoff === undefined) break;
    if (score <= scoreCutoff) {
      const share = (score - from.score) / (scoreCutoff - from.score);
      return from.percentage + share * (percentage - from.percentage);
    }
    from = { score: scoreCutoff, percentage };
  }
  return Math.max(0, ...configs.map(({ percentage = 0 }) => percentage));
}

import { filterMap } from '#platform/utilities';
import { rivuzeColorsV2 } from '#ui/tokens';

import type { SleepStage, SleepStageInterval, TimeInterval } from '../../data/summary';
import { createHypnogramStageConfigs } from './createHypnogramStageConfigs';

export interface NightOfStages {
  intervals: readonly SleepStageInterval[];
  blips: readonly SleepStageInterval[];
}

/** A time with a light on, cut to the length of the night. */
export interface PositionedLightDisturbanceInterval {
  /** A coordinate in the graph. */
  startX: number;
  endX: number;
  startTimeIso: string;
  endTimeIso: string;
  startTimeMs: number;
  endTimeMs: number;
  /** The color of the stage that the person was in for most of the time. */
  stageColor: string;
}

interface Span {
  start: number;
  end: number;
}

const toSpan = ({ startTime, endTime }: TimeInterval): Span => ({
  start: Date.parse(startTime),
  end: Date.parse(endTime),
});

const overlapOf = (one: Span, other: Span) =>
  Math.min(one.end, other.end) - Math.max(one.start, other.start);

/** The time from the first stage to the last. Undefined without stages. */
export function findNight({ intervals }: NightOfStages): Span | undefined {
  const spans = intervals.map(toSpan);
  const start = Math.min(...spans.map((span) => span.start));
  const end = Math.max(...spans.map((span) => span.end));
  return end > start ? { start, end } : undefined;
}

const STAGE_COLORS = new Map(
  [...createHypnogramStageConfigs(), ...createHypnogramStageConfigs([], undefined, true)].map(
    ({ stage, intervalColor }) => [stage, intervalColor],
  ),
);

function createStageFinder({ intervals, blips }: NightOfStages) {
  // If two stages are as long, the waking counts: a blip lies over a stage.
  const stages = [...blips, ...intervals].map(({ stage, ...times }) => ({
    stage,
    ...toSpan(times),
  }));

  return (light: Span): SleepStage | undefined => {
    const lengths = new Map<SleepStage, number>();
    for (const { stage, ...span } of stages) {
      const overlap = overlapOf(light, span);
      if (overlap > 0) lengths.set(stage, (lengths.get(stage) ?? 0) + overlap);
    }
    const longest = Math.max(...lengths.values());
    return [...lengths].find(([, length]) => length === longest)?.[0];
  };
}

/** Positions the times with a light on between two x coordinates of a night's graph. */
export function positionLightDisturbances(
  lights: readonly TimeInterval[],
  stages: NightOfStages,
  [left, right]: readonly [number, number],
): PositionedLightDisturbanceInterval[] {
  const night = findNight(stages);
  if (!night) return [];

  const findStage = createStageFinder(stages);
  const xOf = (time: number) =>
    left + ((time - night.start) / (night.end - night.start)) * (right - left);

  return filterMap(lights, (light) => {
    const span = toSpan(light);
    if (!(overlapOf(span, night) > 0)) return undefined;

    const start = Math.max(span.start, night.start);
    const end = Math.min(span.end, night.end);
    return {
      startX: xOf(start),
      endX: xOf(end),
      startTimeIso: new Date(start).toISOString(),
      endTimeIso: new Date(end).toISOString(),
      startTimeMs: start,
      endTimeMs: end,
      stageColor: STAGE_COLORS.get(findStage({ start, end }) ?? '') ?? rivuzeColorsV2.core500,
    };
  });
}

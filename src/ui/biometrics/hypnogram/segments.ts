import { filterMap } from '#platform/utilities';

import {
  getIntervalColor,
  getPopoverTitle,
  type HypnogramInterval,
  type HypnogramStage,
  type Night,
} from './night';
import { createTimeline, readSpan } from './timeline';

/** An interval or a blip with its position. */
export interface Segment extends HypnogramInterval {
  /** The segment's id, which stays the same when the night is loaded again. */
  id: string;
  lane: number;
  left: number;
  right: number;
  /** The duration in milliseconds. */
  duration: number;
  color: string;
  title: string;
}

const THINNEST = 2;

/** How far beside a narrow segment a touch still counts, because a finger can't hit it exactly. */
const FINGER_SLOP = 6;

/** The index of a blip, which is neither the night's first interval nor its last. */
const NO_INDEX = -1;

/** The segments from left to right. */
export function layOutSegments(
  data: Night,
  stages: readonly HypnogramStage[],
  width: number,
): Segment[] {
  const timeline = createTimeline(data?.intervals, width);
  if (!timeline) return [];

  const layOut = (interval: HypnogramInterval, index: number): Segment | undefined => {
    const lane = stages.findIndex(({ stage }) => stage === interval.stage);
    const stage = stages[lane];
    const span = readSpan(interval);
    if (!stage || !span || span.end <= timeline.start || span.start >= timeline.end) return;

    const left = Math.min(timeline.xOf(span.start), width - THINNEST);
    const blipColor = index === NO_INDEX ? stage.blipColor : undefined;
    return {
      ...interval,
      id: `${interval.stage} ${interval.startTime} ${index}`,
      lane,
      left,
      right: Math.max(timeline.xOf(span.end), left + THINNEST),
      duration: span.end - span.start,
      color: blipColor ?? getIntervalColor(stage, index, data),
      title: getPopoverTitle(stage, index, data),
    };
  };

  return [
    ...filterMap(data?.intervals ?? [], layOut),
    ...filterMap(data?.blips ?? [], (blip) => layOut(blip, NO_INDEX)),
  ].sort((one, other) => one.left - other.left);
}

export const middleOf = ({ left, right }: Segment): number => (left + right) / 2;

/**
 * Finds the segment for a touch at this x. A narrow one nearby takes priority over a wide one under
 * the finger.
 */
export function pickSegment(segments: readonly Segment[], x: number): Segment | undefined {
  const distance = (segment: Segment) => Math.abs(middleOf(segment) - x);
  const [narrow] = segments
    .filter((segment) => segment.right - segment.left < FINGER_SLOP)
    .filter((segment) => distance(segment) <= FINGER_SLOP)
    .sort((one, other) => distance(one) - distance(other));

  return narrow ?? segments.find(({ left, right }) => left <= x && x <= right);
}

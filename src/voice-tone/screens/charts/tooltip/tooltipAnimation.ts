import { ONE_SECOND_MS } from '#platform/utilities';

import type { Phrase } from '../../../data/records';
import { endOf } from '../phrases/phrases';

/**
 * The minimum time between phrases for an animation. Otherwise, the tooltip would flicker while the
 * chart scrolls.
 */
const thresholdToDoAnimationInMillis = 2 * ONE_SECOND_MS;

export type TooltipAnimationEvent =
  | { type: 'ANIMATE_IN' | 'QUICK_FADE'; phrase: Phrase }
  | { type: 'ANIMATE_OUT' | 'NO_EVENT' };

/** Which animation follows when another phrase has come under the caret. */
export function calculateTooltipAnimationEvent(
  previous: Phrase | undefined,
  next: Phrase | undefined,
): TooltipAnimationEvent {
  if (!previous && next) return { type: 'ANIMATE_IN', phrase: next };
  if (previous && !next) return { type: 'ANIMATE_OUT' };
  if (previous && next && previous.id !== next.id) return { type: 'QUICK_FADE', phrase: next };
  return { type: 'NO_EVENT' };
}

/** The gap between two phrases. If they overlap, it's the distance between their starts. */
function gapBetween(one: Phrase, other: Phrase): number {
  const [earlier, later] =
    one.startTimeMillis <= other.startTimeMillis ? [one, other] : [other, one];
  const silence = later.startTimeMillis - endOf(earlier);
  return silence > 0 ? silence : later.startTimeMillis - earlier.startTimeMillis;
}

export function shouldPerformAnimation(
  event: TooltipAnimationEvent,
  previous: Phrase | undefined,
  next: Phrase | undefined,
): boolean {
  const isLong = (millis = 0) => millis > thresholdToDoAnimationInMillis;
  switch (event.type) {
    case 'ANIMATE_IN':
      return isLong(next?.durationMillis);
    case 'ANIMATE_OUT':
      return isLong(previous?.durationMillis);
    case 'QUICK_FADE':
      return !!previous && !!next && isLong(gapBetween(previous, next));
    case 'NO_EVENT':
      return false;
  }
}

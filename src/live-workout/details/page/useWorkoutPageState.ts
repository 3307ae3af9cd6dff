import { useEffect, useState } from 'react';

import { ONE_SECOND_MS } from '#platform/utilities';

/** What the page of a finished workout shows. */
export type WorkoutPageState =
  /** It isn't known yet whether the summary has cards, so neither page shows. */
  | 'Loading'
  /** The workout's figures. */
  | 'Workout'
  /** The summary of a workout that has just ended, with room for its cards. */
  | 'SummaryBegins'
  | 'SummaryWithCards'
  /** The summary of a workout without cards. The figures take their place. */
  | 'SummaryWithFigures';

interface Cards {
  areThere: boolean;
  areAwaited: boolean;
  /** Whether the person has asked for the cards. */
  areWanted: boolean;
}

function findState(before: WorkoutPageState, cards: Cards): WorkoutPageState {
  // What somebody is reading, or is about to press, stays until they ask for the cards.
  const hasFigures = before === 'Workout' || before === 'SummaryWithFigures';
  if (cards.areThere && (cards.areWanted || !hasFigures)) return 'SummaryWithCards';
  if (cards.areAwaited || hasFigures) return before;
  return before === 'Loading' ? 'Workout' : 'SummaryWithFigures';
}

/** How long the page waits for the whole workout, and then again for its summary. */
const PATIENCE_MS = 2 * ONE_SECOND_MS;

interface Summary {
  /** Whether the service doesn't know the whole workout yet. */
  isBeingSaved: boolean;
  /** Whether the service has told all that it knows of the workout. */
  isComplete: boolean;
  /** Whether the service has cards for the workout. Undefined until that is known. */
  hasSummary: boolean | undefined;
  areCardsThere: boolean;
  areCardsOnTheirWay: boolean;
}

export function useWorkoutPageState(summary: Summary) {
  const { isBeingSaved, isComplete, areCardsThere, areCardsOnTheirWay } = summary;
  const [before, setBefore] = useState<WorkoutPageState>(() => {
    if (!isBeingSaved) return 'Loading';
    return summary.hasSummary ? 'SummaryBegins' : 'Workout';
  });
  const [areWanted, setAreWanted] = useState(false);
  const [hasWaitedEnough, setHasWaitedEnough] = useState(false);
  useEffect(() => {
    if (isBeingSaved) return undefined;
    const timer = setTimeout(() => setHasWaitedEnough(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isBeingSaved, isComplete]);

  const areAwaited = isBeingSaved || (areCardsOnTheirWay && !hasWaitedEnough);
  const state = findState(before, { areThere: areCardsThere, areAwaited, areWanted });
  if (state !== before) setBefore(state);
  if (areWanted && !areCardsOnTheirWay) setAreWanted(false);

  return { state, allowSummary: () => setAreWanted(true) };
}

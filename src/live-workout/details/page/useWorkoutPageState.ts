import { useEffect, useState } from 'react';

import { ONE_SECOND_MS } from '#platform/utilities';

/** What the page of a finished workout can be. */
export type WorkoutPageState =
  /** Neither of the two pages: whether the summary has cards isn't known yet. */
  | 'Loading'
  /** The workout's figures. */
  | 'Workout'
  /** The summary of a workout that has just ended, with room for its cards. */
  | 'SummaryBegins'
  | 'SummaryWithCards'
  /** No cards have come: the figures have their place. */
  | 'SummaryWithFigures';

interface Known {
  /** Figures are shown meanwhile, and nothing can be changed. */
  isBeingSaved: boolean;
  cards: 'there' | 'awaited' | 'missing';
  /** The person has asked for the summary. */
  isAsked: boolean;
}

function findState(
  before: WorkoutPageState,
  { isBeingSaved, cards, isAsked }: Known,
): WorkoutPageState {
  if (isBeingSaved) return before;
  // What somebody reads, or is about to press, stays until they ask for the summary.
  const hasFigures = before === 'Workout' || before === 'SummaryWithFigures';
  if (hasFigures && !(isAsked && cards === 'there')) return before;
  if (cards === 'there') return 'SummaryWithCards';
  if (cards === 'awaited') return before;
  return before === 'Loading' ? 'Workout' : 'SummaryWithFigures';
}

/** For the whole workout, and again for its summary, which is asked for then. */
const PATIENCE_MS = 2 * ONE_SECOND_MS;

interface Summary {
  isBeingSaved: boolean;
  /** The service has told all that it knows of the workout. */
  isComplete: boolean;
  /** Undefined until it's known whether the service has cards for it. */
  hasSummary: boolean | undefined;
  isOnItsWay: boolean;
  isThere: boolean;
}

export function useWorkoutPageState(summary: Summary) {
  const { isBeingSaved, isComplete, isOnItsWay, isThere } = summary;
  const [before, setBefore] = useState<WorkoutPageState>(() => {
    if (!isBeingSaved) return 'Loading';
    return summary.hasSummary ? 'SummaryBegins' : 'Workout';
  });
  const [isAsked, setIsAsked] = useState(false);
  const [isPatient, setIsPatient] = useState(true);
  useEffect(() => {
    if (isBeingSaved) return undefined;
    const timer = setTimeout(() => setIsPatient(false), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isBeingSaved, isComplete]);

  const missing = isOnItsWay && isPatient ? 'awaited' : 'missing';
  const state = findState(before, { isBeingSaved, isAsked, cards: isThere ? 'there' : missing });
  if (state !== before) setBefore(state);
  if (isAsked && !isOnItsWay) setIsAsked(false);

  return { state, allowSummary: () => setIsAsked(true) };
}

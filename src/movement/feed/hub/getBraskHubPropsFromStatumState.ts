import type { RootDomainState } from '#core/store';

import { combineAdherenceDates } from '../../assessments/correctives';
import { filterDatesThisWeek, isPastExpiration } from '../../base/dates';
import type { CorrectiveMedia, FullCorrectiveSet, SessionDataResult } from '../../base/records';

/** What the card shows. Fields that aren't known are undefined. */
export interface BraskHubProps {
  sessionDataResults?: readonly SessionDataResult[];
  /** This week's set. */
  correctiveExercises?: FullCorrectiveSet;
  correctiveExercisesMedia?: readonly CorrectiveMedia[];
  adherenceCountThisWeek?: number;
}

export function getBraskHubPropsFromStatumState({ braskDomain }: RootDomainState): BraskHubProps {
  const { recommendations, mediaState, sessionDataResultsState } = braskDomain ?? {};
  const { correctiveSessionDates, manualAdherenceDates, workoutSessionDates } =
    recommendations ?? {};
  const days = combineAdherenceDates(
    correctiveSessionDates,
    manualAdherenceDates,
    workoutSessionDates,
  );

  return {
    sessionDataResults: sessionDataResultsState?.sessionDataResults,
    correctiveExercises: recommendations?.correctiveExercises?.[0],
    correctiveExercisesMedia: isPastExpiration(mediaState?.correctiveExercisesMediaExpiry)
      ? undefined
      : mediaState?.correctiveExercisesMedia,
    // The days are known only if played and marked ones have been loaded.
    adherenceCountThisWeek: correctiveSessionDates && filterDatesThisWeek(days).length,
  };
}

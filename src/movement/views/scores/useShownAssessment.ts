import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { useStoreSelector } from '#core/store';

import type { FitnessMetric, Score, SessionDataResult } from '../../base/records';
import type { BraskStateParts } from '../../store';
import { getPreviousSession, getSelectedSessionScore } from './assessments';
import { getValueOfMetric } from './metrics';

/** A metric's scores. Null if the assessment doesn't have it. */
export interface MetricScores {
  score: Score;
  /** The score before. Null if there is none, or no assessment before. */
  prevScore: Score;
}

export type ScoreBarData = Readonly<Record<FitnessMetric, MetricScores>>;

/**
 * Whether a new result is awaited, or nothing is known yet. Known results stay while they're
 * refreshed.
 */
function isLoadingSession(state: BraskStateParts['sessionDataResultsState'] | undefined): boolean {
  if (!state || state.isLatestSessionDataResultLoading) return true;
  if (state.sessionDataResults) return false;
  return state.isSessionDataResultsLoading || !state.sessionDataResultsError;
}

function getScoreBarWidgetData(
  selected: SessionDataResult,
  previous: SessionDataResult | undefined,
): ScoreBarData {
  const scoresOf = (metric: FitnessMetric): MetricScores => ({
    score: getValueOfMetric(selected.sessionSummary, metric),
    prevScore: previous ? getValueOfMetric(previous.sessionSummary, metric) : null,
  });
  return {
    mobility: scoresOf('mobility'),
    stability: scoresOf('stability'),
    posture: scoresOf('posture'),
  };
}

export interface ShownAssessment {
  isLoading: boolean;
  /** The results, newest first. Undefined until they have been loaded. */
  results: readonly SessionDataResult[] | undefined;
  selected: SessionDataResult | undefined;
  /** The assessment before the selected one. */
  previous: SessionDataResult | undefined;
  /** The total score of the selected assessment. */
  score: Score;
  /**
   * The scores of the shown assessment. Undefined while they are loading, and if there is no
   * assessment.
   */
  barData: ScoreBarData | undefined;
}

/**
 * Gives what a page shows of the selected assessment. At midnight the page is drawn again, as it
 * says "today".
 */
export function useShownAssessment(): ShownAssessment {
  useMidnightRolloverLocalDateRefresh();
  const state = useStoreSelector(({ braskDomain }) => braskDomain?.sessionDataResultsState);
  const { sessionDataResults: results, selectedSessionDataResult: selected } = state ?? {};
  const isLoading = isLoadingSession(state);
  const previous = selected && results && getPreviousSession(results, selected);

  return {
    isLoading,
    results,
    selected,
    previous,
    score: getSelectedSessionScore(selected, results),
    barData: selected && !isLoading ? getScoreBarWidgetData(selected, previous) : undefined,
  };
}

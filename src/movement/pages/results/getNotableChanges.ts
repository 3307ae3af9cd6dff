import { log } from '../../base/log';
import type { SessionDataResult } from '../../base/records';
import {
  getLowestScoreInsight,
  getTopKImprovements,
  getTopScoreInsight,
  type MetricInsight,
} from '../../views/scores';

const MOST_IMPROVEMENTS = 3;

/** Lists what has improved, or else the best score, and then the lowest one. */
export function getNotableChanges(
  selected: SessionDataResult,
  previous: SessionDataResult,
): MetricInsight[] {
  const both = `${selected.id} and ${previous.id}`;
  const lowest = getLowestScoreInsight(selected, previous);
  if (!lowest) {
    log.error(`There is no lowest score in the sessions ${both}`);
    return [];
  }
  const improvements = getTopKImprovements(selected, previous, MOST_IMPROVEMENTS);
  if (improvements.length > 0) return [...improvements, lowest];

  log.verbose(`Nothing has improved between the sessions ${both}`);
  const highest = getTopScoreInsight(selected, previous);
  if (!highest) {
    log.error(`There is no highest score in the sessions ${both}`);
    return [];
  }
  return [highest, lowest];
}

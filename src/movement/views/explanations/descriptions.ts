import type { SessionDataResult } from '../../base/records';
import { braskLocalization } from '../../strings';
import { getLowestScoreInsight } from '../scores';

const { getString } = braskLocalization;

const lowestOf = (result: SessionDataResult) => getLowestScoreInsight(result, result);

/** Gives the name of the area that needs the most work. */
export function getMainAreaForImprovementTitle(result: SessionDataResult): string {
  const lowest = lowestOf(result);
  return getString(lowest ? lowest.metric : 'your_program_whole_body');
}

const areaWithinSentence = (result: SessionDataResult) =>
  getMainAreaForImprovementTitle(result).toLowerCase();

/** Explains why the program has these exercises. */
export function getFocusAreaDescription(result: SessionDataResult): string {
  const lowest = lowestOf(result);
  if (!lowest) return getString('your_program_focus_unknown');
  return getString('your_program_focus', {
    area: areaWithinSentence(result),
    score: `${lowest.newScore}%`,
  });
}

/** Describes what to do until the next assessment. */
export const getGoalLearnMoreTextFirst = (result: SessionDataResult): string =>
  getString('your_goal_first', { area: areaWithinSentence(result) });

/** Describes what comes after that. */
export const getGoalLearnMoreTextSecond = (): string => getString('your_goal_second');

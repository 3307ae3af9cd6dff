import { thresholdOf } from '../../data/summary';
import { sleepLocalization } from '../../strings';

const RATINGS = {
  Great: 'sleep_rating_great',
  Good: 'sleep_rating_good',
  Fair: 'sleep_rating_fair',
  Poor: 'sleep_rating_poor',
} as const;

/** The word under a score. Without a score, it says what will be there. */
export function selectScoreUnit(score: number | null | undefined): string {
  return sleepLocalization.getString(score == null ? 'score' : RATINGS[thresholdOf(score)]);
}

/** The word under a score as a screen reader says it: "82, Good" alone doesn't say what is good. */
export function describeScoreUnit(score: number | null | undefined, isAverage = false): string {
  const name = sleepLocalization.getString(
    isAverage ? 'sleep_landing_hero_average_score' : 'biometric_score_title',
  );
  return score == null ? name : `${selectScoreUnit(score)}, ${name}`;
}

/** From this score on, a night gets fireworks. */
export const CELEBRATED_SCORE = 85;

/** The distance between the lines of the score's graph. */
export const sleepScoreGraphVerticalAxisInterval = 50;

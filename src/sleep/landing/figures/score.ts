import { sleepLocalization } from '../../strings';

const RATINGS = [
  { from: 85, text: 'sleep_rating_great' },
  { from: 70, text: 'sleep_rating_good' },
  { from: 50, text: 'sleep_rating_fair' },
] as const;

/** The word under a score. Without a score, it says what will be there. */
export function selectScoreUnit(score: number | null | undefined): string {
  if (score == null) return sleepLocalization.getString('score');

  const rating = RATINGS.find(({ from }) => score >= from);
  return sleepLocalization.getString(rating?.text ?? 'sleep_rating_poor');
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

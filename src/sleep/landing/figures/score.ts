import { sleepLocalization } from '../../strings';

const RATINGS = [
  { from: 85, text: 'sleep_rating_great' },
  { from: 70, text: 'sleep_rating_good' },
  { from: 50, text: 'sleep_rating_fair' },
] as const;

/** The word under a score. Without one it says what will be there. */
export function selectScoreUnit(score: number | null | undefined): string {
  if (score == null) return sleepLocalization.getString('score');

  const rating = RATINGS.find(({ from }) => score >= from);
  return sleepLocalization.getString(rating?.text ?? 'sleep_rating_poor');
}

/** From here on a night has fireworks. */
export const CELEBRATED_SCORE = 85;

/** Between the lines of its graph. */
export const sleepScoreGraphVerticalAxisInterval = 50;

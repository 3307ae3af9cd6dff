import { sleepLocalization } from '../../strings';

/** Not built yet: it has no rating, only the word for one that is missing. */
export function selectScoreUnit(_score: number | null | undefined): string {
  return sleepLocalization.getString('score');
}

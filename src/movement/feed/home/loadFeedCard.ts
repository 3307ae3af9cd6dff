import { checkFtueLocalStateOrUpdateFromServerIfFirstInstall } from '../../start/firstTimeUser';
import {
  generateBraskFeedEducationalData,
  type BraskFeedEducationalData,
} from './generateBraskFeedEducationalData';

export type MovementFeedCardData =
  | { card: 'ftue' }
  | ({ card: 'education' } & BraskFeedEducationalData);

/**
 * Loads the card for people without a result, or the one for people who have results. Nobody gets
 * both.
 */
export async function loadFeedCard(
  card: MovementFeedCardData['card'],
): Promise<MovementFeedCardData | undefined> {
  const isFirstTime = await checkFtueLocalStateOrUpdateFromServerIfFirstInstall();
  if (isFirstTime !== (card === 'ftue')) return undefined;
  if (card === 'ftue') return { card };
  const data = await generateBraskFeedEducationalData();
  return data && { card, ...data };
}

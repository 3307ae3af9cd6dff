import { checkFtueLocalStateOrUpdateFromServerIfFirstInstall } from '../../start/firstTimeUser';
import {
  generateBraskFeedEducationalData,
  type BraskFeedEducationalData,
} from './generateBraskFeedEducationalData';

export type MovementFeedCardData =
  | { card: 'ftue' }
  | ({ card: 'education' } & BraskFeedEducationalData);

/** Nobody gets both: the one is for who has had no result yet, the other for all who have. */
export async function loadFeedCard(
  card: MovementFeedCardData['card'],
): Promise<MovementFeedCardData | undefined> {
  const isFirstTime = await checkFtueLocalStateOrUpdateFromServerIfFirstInstall();
  if (isFirstTime !== (card === 'ftue')) return undefined;
  if (card === 'ftue') return { card };
  const data = await generateBraskFeedEducationalData();
  return data && { card, ...data };
}

import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

import { hasMovementStarted } from '../common/start';
import { storedEducationCard, storedIsFirstTimeUser } from '../common/storedValues';
import type { MovementFeedCardData } from './home/loadFeedCard';

// Home has this file before it shows. All else waits until then.

export const FTUE_KEY = 'pct://movement/ftue';
export const EDUCATION_KEY = 'pct://movement/education';

const component = loadWhenShown(() => import('./home/MovementFeedCard'));

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield [
    { key: FTUE_KEY, slotType: 'ftue', component },
    { key: EDUCATION_KEY, slotType: 'education', component },
  ];
}

/** From the phone alone: home deals the day's cards before the services are asked. */
async function recallFeedCard(key: string): Promise<MovementFeedCardData | undefined> {
  const isFirstTime = await storedIsFirstTimeUser.read();
  if (key === FTUE_KEY) return isFirstTime ? { card: 'ftue' } : undefined;
  const shown = isFirstTime === false ? await storedEducationCard.read() : null;
  return shown ? { card: 'education', ...shown } : undefined;
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard<MovementFeedCardData>> {
  let data: MovementFeedCardData | undefined;
  if (hasMovementStarted()) {
    const { loadFeedCard } = await import('./home/loadFeedCard');
    data = await loadFeedCard(key === FTUE_KEY ? 'ftue' : 'education');
  } else {
    // The start's end has home ask again.
    data = await recallFeedCard(key);
  }
  if (data) yield [{ key, data }];
}

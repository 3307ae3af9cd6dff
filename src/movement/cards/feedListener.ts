import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

import { hasMovementStarted } from '../common/start';
import { storedIsFirstTimeUser } from '../common/storedValues';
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

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard<MovementFeedCardData>> {
  // Its end has home ask again. But such a card has to be there when home deals the day's.
  if (!hasMovementStarted()) {
    if (key === FTUE_KEY && (await storedIsFirstTimeUser.read())) {
      yield [{ key, data: { card: 'ftue' } }];
    }
    return;
  }
  const { loadFeedCard } = await import('./home/loadFeedCard');
  const data = await loadFeedCard(key === FTUE_KEY ? 'ftue' : 'education');
  if (data) yield [{ key, data }];
}

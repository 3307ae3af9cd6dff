import * as v from 'valibot';

import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';
import type { FieldsOf } from '#platform/utilities';

import type { BraskVideo } from '../../services/catalog';
import type { MovementFeedCardData } from './loadFeedCard';

// Home loads this file before it shows, so everything else is loaded later.

export const FTUE_KEY = 'pct://movement/ftue';
export const EDUCATION_KEY = 'pct://movement/education';

const component = loadWhenShown(() => import('./MovementFeedCard'));

const Ftue = v.object({ card: v.literal('ftue') });
const Education = v.object({
  card: v.literal('education'),
  iteration: v.number(),
  title: v.string(),
  braskVideo: v.optional(
    v.object({
      assetId: v.string(),
      title: v.string(),
      thumbnailUrl: v.optional(v.string()),
    } satisfies FieldsOf<BraskVideo>),
  ),
  videoIndex: v.number(),
} satisfies FieldsOf<Extract<MovementFeedCardData, { card: 'education' }>>);

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield [
    { key: FTUE_KEY, slotType: 'ftue', component, remembered: async () => ({ data: Ftue }) },
    {
      key: EDUCATION_KEY,
      slotType: 'education',
      component,
      remembered: async () => ({ data: Education }),
    },
  ];
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard<MovementFeedCardData>> {
  const { loadFeedCard } = await import('./loadFeedCard');
  const data = await loadFeedCard(key === FTUE_KEY ? 'ftue' : 'education');
  if (data) yield [{ key, data }];
}

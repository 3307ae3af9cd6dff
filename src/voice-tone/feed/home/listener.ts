import { DateTime } from 'luxon';

import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

import { ensureEnrollmentStatusInStatum } from '../../data/profile';
import { shouldShowHomeFeedHubCards } from '../treatments';
import {
  cardLoaders,
  CONVERSATION_KEY,
  DOU_KEY,
  EDUCATION_KEY,
  FTUE_KEY,
  MOMENT_KEY,
} from './loadCards';
import { log } from './log';

const skeleton = loadWhenShown(async () => ({
  default: (await import('#home/cards')).RivuzeFeedDataSkeletonLoading,
}));

// The feed's cards. They are created once, because another component would replace a card that is
// shown.
const CARDS: readonly RegisteredCard[] = [
  {
    key: CONVERSATION_KEY,
    slotType: 'feed',
    loadsAtOnce: true,
    skeleton,
    component: loadWhenShown(() => import('./cards/ConversationFeedCard')),
  },
  {
    key: MOMENT_KEY,
    slotType: 'feed',
    loadsAtOnce: true,
    skeleton,
    component: loadWhenShown(() => import('./cards/NotableMomentFeedCard')),
  },
  {
    key: DOU_KEY,
    slotType: 'feed',
    loadsAtOnce: true,
    component: loadWhenShown(() => import('./cards/DOUFeedCard')),
  },
  {
    key: FTUE_KEY,
    slotType: 'ftue',
    loadsAtOnce: true,
    component: loadWhenShown(() => import('./cards/FTUEFeedCard')),
  },
  {
    key: EDUCATION_KEY,
    slotType: 'education',
    loadsAtOnce: true,
    component: loadWhenShown(() => import('./cards/EducationFeedCard')),
  },
];

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  const slotLayoutMetadata = { date: DateTime.now() };
  yield CARDS.map((card) => (card.key === EDUCATION_KEY ? card : { ...card, slotLayoutMetadata }));
}

export async function* loadPresentableData(
  request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  const isOpen = await shouldShowHomeFeedHubCards();
  await ensureEnrollmentStatusInStatum();
  log.info(`Should show feed tone cards: ${isOpen}`);

  const load = cardLoaders.get(key);
  if (load) yield isOpen ? await load(request) : [];
}

import { DateTime } from 'luxon';

import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

import {
  EDUCATION_CARD_KEY,
  getSleepHomeFeedEducationCardIndexes,
  PINNED_BIOMETRICS,
  SLEEP_CARD_KEY,
  type EducationCardData,
} from './cards';
import { HomeFeedPinnedBiometricPriorityCache } from './HomeFeedPinnedBiometricPriorityCache';
import { loadSleepCard, SLEEP_CARD_LAYOUT } from './sleep-card/loadSleepCard';
import { shouldShowSleepEducationCards } from './treatments';

const SLEEP_CARD_PRIORITY = 400;

const component = loadWhenShown(() => import('./SleepHomeFeedCard'));
const skeleton = loadWhenShown(async () => ({
  default: (await import('#home/cards')).RivuzeFeedDataSkeletonLoading,
}));

export async function* registerPresentableData(
  request: PresentableDataRequest,
): CardBatches<RegisteredCard> {
  if (request.resolvedTreatmentData?.DeviceBasedHomepageExperience === 'C') return;

  yield [{ key: EDUCATION_CARD_KEY, slotType: 'education', component, loadsAtOnce: true }];

  const rank = (await HomeFeedPinnedBiometricPriorityCache.getIsHighPriority()) ? 'high' : 'normal';
  yield PINNED_BIOMETRICS.map(({ key, priority }) => ({
    key,
    slotType: 'metric',
    component,
    loadsAtOnce: true,
    slotLayoutMetadata: { priority: priority[rank] },
  }));

  yield [
    {
      key: SLEEP_CARD_KEY,
      slotType: 'feed',
      component,
      skeleton,
      loadsAtOnce: true,
      slotLayoutMetadata: {
        ...SLEEP_CARD_LAYOUT,
        date: DateTime.now(),
        priority: SLEEP_CARD_PRIORITY,
      },
    },
  ];
}

async function* loadEducationCards(): CardBatches<LoadedCard<EducationCardData>> {
  if (!(await shouldShowSleepEducationCards())) return;
  yield getSleepHomeFeedEducationCardIndexes().map((cardIndex) => ({
    key: `${EDUCATION_CARD_KEY}/${cardIndex}`,
    data: { type: 'education', cardIndex },
  }));
}

export async function* loadPresentableData(
  request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  const tile = PINNED_BIOMETRICS.find((pinned) => pinned.key === key);
  if (tile) yield [{ key, data: tile.data }];
  if (key === EDUCATION_CARD_KEY) yield* loadEducationCards();
  if (key === SLEEP_CARD_KEY) yield* loadSleepCard(request);
}

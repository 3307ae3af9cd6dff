/*
 * Tells the home feed which activity cards exist and loads them by key. `registerPresentableData`
 * yields all the cards in one batch; `loadPresentableData` gets one of them and picks its loader.
 * Pinned tiles need no load of their own, as their data only names the biometric, while workouts
 * and the goal are passed on to their own generators.
 */
import { DateTime } from 'luxon';

import { loadWhenShown } from '#core/manifest';
import {
  SlotLayoutLevel,
  type CardBatches,
  type LoadedCard,
  type PresentableDataRequest,
  type RegisteredCard,
} from '#home/contract';

import {
  EDUCATION_CARD_KEY,
  getActivityHomeFeedEducationCardIndexes,
  GOAL_CARD_KEY,
  PINNED_BIOMETRICS,
  WORKOUT_CARDS_KEY,
  type EducationCardData,
  type PinnedBiometricData,
} from './cards';
import { loadGoalCard } from './goal/loadGoalCard';
import { stopWatching } from './reloadOnNews';
import { loadWorkoutCards } from './workouts/loadWorkoutCards';

const DEVICE_BASED_EXPERIENCE_FEATURE = 'DeviceBasedHomepageExperience';
const GOAL_CARD_PRIORITY = 350;

const component = loadWhenShown(() => import('./ActivityHomeFeedCard'));

/**
 * Without treatment data the comparison is false, so the cards stay on.
 */
function isActivityFeedCardDisabled(request: PresentableDataRequest): boolean {
  return request.resolvedTreatmentData?.[DEVICE_BASED_EXPERIENCE_FEATURE] === 'C';
}

function createEducationCards(): LoadedCard<EducationCardData>[] {
  return getActivityHomeFeedEducationCardIndexes().map((cardIndex) => {
    // One registered card may become several loaded ones, so each needs its own key: index 2 gets
    // the registered key with `/2` after it.
    const key = `${EDUCATION_CARD_KEY}/${cardIndex}`;
    return { key, data: { type: 'education', cardIndex, cardKey: key } };
  });
}

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  const date = DateTime.now();
  const cards = [
    ...PINNED_BIOMETRICS.map(({ key, priority }) => ({
      key,
      slotType: 'metric',
      component,
      slotLayoutMetadata: { priority },
    })),
    { key: WORKOUT_CARDS_KEY, slotType: 'feed', component, slotLayoutMetadata: { date } },
    { key: EDUCATION_CARD_KEY, slotType: 'education', component },
    {
      key: GOAL_CARD_KEY,
      slotType: 'feed',
      component,
      slotLayoutMetadata: { date, priority: GOAL_CARD_PRIORITY, level: SlotLayoutLevel.Critical },
    },
  ];
  yield cards.map((card) => ({ ...card, loadsAtOnce: true }));
}

export async function* loadPresentableData(
  request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  const tile = PINNED_BIOMETRICS.find((pinned) => pinned.key === key);
  if (tile) {
    const { biometric, metricName } = tile;
    const data: PinnedBiometricData = { type: 'pinned-biometric', biometric, metricName };
    yield [{ key, data }];
    return;
  }

  // This comes before the loaders, since `loadGoalCard` sets a new watch under the same key, which
  // a later call would delete. Tiles have returned by now, so they load even when the other cards
  // are disabled.
  stopWatching(key);
  if (isActivityFeedCardDisabled(request)) return;

  if (key === WORKOUT_CARDS_KEY) yield* loadWorkoutCards(request);
  if (key === GOAL_CARD_KEY) yield* loadGoalCard(request);
  if (key === EDUCATION_CARD_KEY) yield createEducationCards();
}

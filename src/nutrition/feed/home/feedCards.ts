import { DateTime } from 'luxon';
import * as v from 'valibot';

import type { LoadedCard } from '#home/contract';
import { holdPerson, nutritionPreferencesClient } from '#nutrition/client';
import { createPersonRecord } from '#platform/authentication';

import { reloadAfterFirstFigures, reloadOnNews } from '../reloadOnNews';
import { FeedCard, FeedCarousel } from '../widgets/cardData';
import { getFeedCards } from '../widgets/getFeedCards';
import { getFeedCarousel } from '../widgets/getFeedCarousel';

/** Cards for other preferences may hold what the person can't eat. */
const describePreferences = async () =>
  JSON.stringify(await nutritionPreferencesClient.getNutritionEatingPreferences());

/**
 * The cards of one slot. The phone keeps them, because home deals the day's cards before the
 * services are asked.
 */
function createFeedCards<Data extends object>(
  slotName: string,
  load: (slotName: string) => Promise<LoadedCard<Data>[]>,
  schema: v.GenericSchema<unknown, Data>,
) {
  const Card = v.object({
    key: v.string(),
    data: schema,
    slotLayoutMetadata: v.optional(v.object({ instanceType: v.optional(v.string()) })),
  });
  const Kept = v.object({ day: v.string(), preferences: v.string(), cards: v.array(Card) });
  const record = createPersonRecord(slotName, v.nullable(Kept));

  return {
    async load(): Promise<LoadedCard<Data>[]> {
      reloadOnNews();
      const ensureSamePerson = holdPerson();
      const preferences = await describePreferences();
      const cards = await load(slotName);
      ensureSamePerson();
      // They may have been changed or deleted meanwhile.
      if ((await describePreferences()) === preferences) {
        void record.write({ day: DateTime.now().toISODate(), preferences, cards });
      }
      return cards;
    },

    /** Has home ask again in a moment, unless they are today's. */
    async recall(): Promise<LoadedCard<Data>[]> {
      const [kept, preferences] = await Promise.all([record.read(), describePreferences()]);
      const doesFit = kept?.preferences === preferences;
      if (!doesFit || kept.day !== DateTime.now().toISODate()) void reloadAfterFirstFigures();
      return doesFit ? kept.cards : [];
    },

    forget: () => record.write(null),
  };
}

export const recipeCards = createFeedCards('nutrition-feed', getFeedCarousel, FeedCarousel);
export const whatsNewCards = createFeedCards('nutrition-whats-new', getFeedCards, FeedCard);

/** For a deletion of all data: what is kept tells what the person eats. */
export async function forgetFeedCards(): Promise<void> {
  await Promise.all([recipeCards.forget(), whatsNewCards.forget()]);
}

import * as v from 'valibot';

import {
  SlotLayoutLevel,
  type LoadedCard,
  type RegisteredCard,
  type RememberedForm,
  type SlotLayoutMetadata,
} from '#home/contract';
import { createLastAnswers } from '#platform/loading';
import { describeError, readableItemsOf, type FieldsOf } from '#platform/utilities';

import { StoredDateTime } from '../cache/StoredDateTime';
import { homePageLog as log } from '../telemetry/logs';

type Layout = Omit<SlotLayoutMetadata, 'analyticsMetadata' | 'emitAnalytics' | 'impression'>;
const Layout = v.object({
  level: v.optional(v.enum(SlotLayoutLevel)),
  priority: v.optional(v.number()),
  date: v.optional(StoredDateTime),
  expirationDate: v.optional(StoredDateTime),
  featureId: v.optional(v.string()),
  excludeCard: v.optional(v.boolean()),
  instanceType: v.optional(v.string()),
} satisfies FieldsOf<Layout>);
const slotLayoutMetadata = v.optional(Layout);

const Kept = v.object({ basis: v.string(), cards: v.array(v.unknown()) });

const openLast = ({ key }: RegisteredCard) => createLastAnswers(`homeCards.${key}`, Kept).open();
const askForBasis = async ({ getBasis }: RememberedForm) => (await getBasis?.()) ?? '';

async function recall(registered: RegisteredCard): Promise<LoadedCard[]> {
  const kept = registered.remembered && (await openLast(registered).recall());
  const form = kept && (await registered.remembered?.());
  if (!form || kept.basis !== (await askForBasis(form))) return [];
  const Card = v.object({ key: v.string(), data: form.data, slotLayoutMetadata });
  return v.parse(readableItemsOf('remembered cards', Card), kept.cards);
}

/**
 * Finds what the remembered cards are for. Undefined if the card isn't remembered, or nobody can
 * tell.
 */
async function findBasis({ key, remembered }: RegisteredCard): Promise<string | undefined> {
  try {
    return remembered && (await askForBasis(await remembered()));
  } catch (error) {
    log.warn(`${key} can't be remembered: ${describeError(error)}`);
    return undefined;
  }
}

/**
 * Remembers the current person's last cards: home deals those of the day before it asks the
 * services.
 */
export const rememberedCards = {
  recall: (registered: RegisteredCard): Promise<LoadedCard[]> =>
    recall(registered).catch((error: unknown) => {
      log.warn(`Nothing is remembered of ${registered.key}: ${describeError(error)}`);
      return [];
    }),

  /**
   * Call this when a load begins. Give the cards to the returned function at its end: they are kept
   * if they still fit.
   */
  prepare(registered: RegisteredCard): (cards: readonly LoadedCard[]) => Promise<void> {
    const last = openLast(registered);
    const before = findBasis(registered);
    return async (cards) => {
      const basis = await findBasis(registered);
      if (basis === undefined || basis !== (await before)) return;
      await last.keep({ basis, cards: [...cards] });
    };
  },
};

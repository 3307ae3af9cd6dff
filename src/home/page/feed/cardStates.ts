import type { CardMetadataMap } from '#home/cards';
import { SlotLayoutLevel, type MissingCardState } from '#home/contract';
import type { ManagerSnapshot } from '#home/feed';

import type { CardsDealerConfiguration } from '../dealer/configuration';

/**
 * Whether there is a card that can be dealt, which starts the feed's clock. Tiles and reminders
 * don't.
 */
export function hasDealableCard(
  cards: CardMetadataMap,
  { dynamicSetSlots, staticSetSlots }: CardsDealerConfiguration,
): boolean {
  const slots = [...dynamicSetSlots, ...staticSetSlots];
  return [...cards.values()].some(({ slotType }) => slots.includes(slotType));
}

/** Whether a card registered as critical has yielded nothing yet, not even an empty list. */
export function isCriticalCardSilent(
  { registeredSlots, silentKeys }: Pick<ManagerSnapshot, 'registeredSlots' | 'silentKeys'>,
  { dynamicSetSlots }: CardsDealerConfiguration,
): boolean {
  return dynamicSetSlots
    .flatMap((slot) => [...(registeredSlots.get(slot)?.values() ?? [])].flat())
    .some(
      ({ key, slotLayoutMetadata }) =>
        slotLayoutMetadata?.level === SlotLayoutLevel.Critical && silentKeys.has(key),
    );
}

/** Whether a registered card hasn't had its first load yet, or is in it. */
export const isAnyCardAwaited = ({ missingStates }: Pick<ManagerSnapshot, 'missingStates'>) =>
  [...missingStates.values()].includes('loading');

/** Finds the state of a missing card. If no domain has it, it may be the server's. */
export function findMissingState(
  {
    missingStates,
    unregisteredState,
  }: Pick<ManagerSnapshot, 'missingStates' | 'unregisteredState'>,
  serverState: MissingCardState,
  registeredKey: string,
): MissingCardState {
  const known = missingStates.get(registeredKey);
  if (known) return known;
  return unregisteredState === 'gone' ? serverState : unregisteredState;
}

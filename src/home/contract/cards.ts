import type { FunctionComponent } from 'react';

import type { SlotLayoutMetadata } from './slotLayout';

/**
 * A component with props of its own: only its domain knows them, and loads data that fits. It is
 * declared as a method because those accept a function that asks for more than `object`.
 */
export type CardComponent = { draw(props: object): ReturnType<FunctionComponent> }['draw'];

/** A kind of card that a domain offers. Loading it yields any number of cards to show. */
export interface RegisteredCard {
  /** Unique: "pct://", a word for the domain, "/" and the card's name. */
  key: string;
  /**
   * The feed deals the slots that its remote configuration names ("feed", "education", "tip" and
   * the like) and has places for "reminder", "metric" and "discovery". The hub shows "hub",
   * "active" and "inactive". A card of any other slot is kept, and not shown.
   */
  slotType: string;
  /**
   * Made by `loadWhenShown`. It gets the fields of a loaded card's `data`, and that card's key as
   * `cardKey`. It brings its own spacing, so a card that draws nothing takes no room. One that notes
   * or reports that it was shown asks `useIsOutOfSight` of `#home/cards` first.
   */
  component: CardComponent;
  /** Made by `loadWhenShown`. It stands in the card's place while the card loads. */
  skeleton?: FunctionComponent;
  slotLayoutMetadata?: SlotLayoutMetadata;
}

export interface LoadedCard<Data extends object = object> {
  /** Unique among loaded cards. A later card with the same key replaces this one in place. */
  key: string;
  /** The props of the registered card's component. */
  data: Data;
  slotLayoutMetadata?: SlotLayoutMetadata;
}

import type { FunctionComponent } from 'react';
import type { GenericSchema } from 'valibot';

import type { SlotLayoutMetadata } from './slotLayout';

/**
 * A card's component with props of its own: only its domain knows them, and loads data that fits.
 * It is declared as a method because those accept a function that asks for more than `object`.
 */
export type CardComponent = { draw(props: object): ReturnType<FunctionComponent> }['draw'];

/**
 * How home keeps a card for the next start. The kept card is removed at a sign-out and at a
 * deletion of all data.
 */
export interface RememberedForm {
  /** The schema for the `data` of the loaded cards, which has to be plain JSON. */
  data: GenericSchema<unknown, object>;
  /**
   * Tells what the cards were made for, if that may change. Cards with another basis don't come
   * back.
   */
  getBasis?: () => Promise<string>;
}

/** A kind of card that a domain offers. Loading it yields any number of cards to show. */
export interface RegisteredCard {
  /** A unique key: "pct://", a word for the domain, "/" and the card's name. */
  key: string;
  /**
   * The feed deals the slots that its remote configuration names ("feed", "education", "tip" and
   * the like) and has places for "reminder", "metric" and "discovery". The hub shows "hub",
   * "active" and "inactive". A card of any other slot is kept, and not shown.
   */
  slotType: string;
  /**
   * The card's component, made by `loadWhenShown`. It gets the fields of a loaded card's `data`,
   * and that card's key as `cardKey`. It brings its own spacing, so a card that draws nothing takes
   * no room. If it notes or reports that it was shown, it has to ask `useIsOutOfSight` of
   * `#home/cards` first.
   */
  component: CardComponent;
  /** Shows while the card loads. Made by `loadWhenShown`. */
  skeleton?: FunctionComponent;
  slotLayoutMetadata?: SlotLayoutMetadata;
  /**
   * For cards that people open the application for, and for those that need nothing but the phone.
   * The feed loads all other cards once it shows figures. Until then it keeps their places, and
   * shows what it remembers of them.
   */
  loadsAtOnce?: true;
  /**
   * Has home remember the cards, and show them at a start until their load has ended well. Slots
   * that are dealt once a day need it most: what comes after that deal waits for the next. It's
   * asked for when there is something to remember.
   */
  remembered?: () => Promise<RememberedForm>;
}

export interface LoadedCard<Data extends object = object> {
  /**
   * A key that is unique among loaded cards. A later card with the same key replaces this one in
   * place.
   */
  key: string;
  /** The props of the registered card's component. */
  data: Data;
  slotLayoutMetadata?: SlotLayoutMetadata;
}

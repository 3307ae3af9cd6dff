import type { FunctionComponent } from 'react';
import type { GenericSchema } from 'valibot';

import type { SlotLayoutMetadata } from './slotLayout';

/**
 * A component with props of its own: only its domain knows them, and loads data that fits. It is
 * declared as a method because those accept a function that asks for more than `object`.
 */
export type CardComponent = { draw(props: object): ReturnType<FunctionComponent> }['draw'];

/** How home keeps a card for the next start. It goes with a sign-out and a deletion of all data. */
export interface RememberedForm {
  /** Reads the `data` of its loaded cards, which has to be plain JSON. */
  data: GenericSchema<unknown, object>;
  /** What they were made for, where that may change. Cards for something else don't come back. */
  getBasis?: () => Promise<string>;
}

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
  /**
   * For what people open the application for, and for what the phone knows by itself. The feed loads
   * all other cards once it shows figures. Until then it keeps their places, and shows what it
   * remembers of them.
   */
  loadsAtOnce?: true;
  /**
   * Has home remember its cards, and show them at a start until their load has ended well. Slots that
   * are dealt once a day need it most: what comes after that deal waits for the next. It's asked for
   * when there is something to remember.
   */
  remembered?: () => Promise<RememberedForm>;
}

export interface LoadedCard<Data extends object = object> {
  /** Unique among loaded cards. A later card with the same key replaces this one in place. */
  key: string;
  /** The props of the registered card's component. */
  data: Data;
  slotLayoutMetadata?: SlotLayoutMetadata;
}

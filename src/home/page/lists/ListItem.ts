import type { CardComponent, RegisteredCard } from '#home/contract';
import type { LoadedSlots } from '#home/feed';

/** A card in a carousel or list, or the skeleton in its place. */
export interface ListItem {
  /** The loaded card's key. A skeleton has the registered one. */
  key: string;
  component: CardComponent;
  /** Shows while the component's code loads. */
  skeleton?: RegisteredCard['skeleton'];
  /** The component's props. A skeleton has none. */
  data?: object;
  domain: string;
  slot: string;
  registeredKey: string;
  instanceType: string;
}

export type SlotBuilder<Item = ListItem> = (
  registeredByDomain: ReadonlyMap<string, readonly RegisteredCard[]>,
  loadedSlots: LoadedSlots,
  loadingKeys: ReadonlySet<string>,
) => readonly Item[];

/** Builders by slot type, in the order in which their items follow each other. */
export type SlotBuilders<Item = ListItem> = readonly (readonly [
  slotType: string,
  build: SlotBuilder<Item>,
])[];

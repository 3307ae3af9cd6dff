import type {
  AnalyticsMetadata,
  LoadedCard,
  RegisteredCard,
  SlotLayoutMetadata,
} from '#home/contract';

/** All that is known of one loaded card. A skeleton has no loaded card. */
export interface CardMetadata {
  loadedCard?: LoadedCard;
  registeredCard: RegisteredCard;
  /** The listener's name, or "ZPX" for a widget of the server. */
  domain: string;
  slotType: string;
  analyticsMetadata?: AnalyticsMetadata;
  emitAnalytics?: SlotLayoutMetadata['emitAnalytics'];
  /** The order in which the server gave its widgets. Domains' cards have none. */
  providerDefinedIndex?: number;
}

export type CardLayout = Pick<CardMetadata, 'loadedCard' | 'registeredCard'>;

/** One field of a card's layout metadata: the loaded card's, else its registration's. */
export function getLayoutField<Field extends keyof SlotLayoutMetadata>(
  { loadedCard, registeredCard }: CardLayout,
  field: Field,
): SlotLayoutMetadata[Field] | undefined {
  return loadedCard?.slotLayoutMetadata?.[field] ?? registeredCard.slotLayoutMetadata?.[field];
}

export function getInstanceTypeFromCardMetadata(card: CardLayout): string {
  return getLayoutField(card, 'instanceType') ?? '';
}

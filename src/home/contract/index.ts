export type { AnalyticsMetadata } from './AnalyticsMetadata';
export type { CardState, MissingCardState } from './CardState';
export type { CardComponent, LoadedCard, RegisteredCard } from './cards';
export { lazyListener } from './lazyListener';
export type { PlacementRequest } from './PlacementRequest';
export type {
  CardBatches,
  ListenerName,
  PresentableDataListener,
  PresentableDataRequest,
} from './PresentableDataListener';
export { SlotLayoutLevel, type SlotLayoutMetadata } from './slotLayout';

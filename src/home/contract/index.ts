export type { AnalyticsMetadata } from './AnalyticsMetadata';
export type { MissingCardState } from './CardState';
export type { CardComponent, LoadedCard, RegisteredCard, RememberedForm } from './cards';
export { lazyListener } from './lazyListener';
export type { PlacementRequest } from './PlacementRequest';
export type {
  CardBatches,
  ListenerName,
  PresentableDataListener,
  PresentableDataRequest,
} from './PresentableDataListener';
export { SlotLayoutLevel, type SlotLayoutMetadata } from './slotLayout';

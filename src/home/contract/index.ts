export type { AnalyticsMetadata } from './AnalyticsMetadata';
export type { MissingCardState } from './CardState';
export type { CardComponent, LoadedCard, RegisteredCard } from './cards';
export { lazyListener } from './lazyListener';
export type { PlacementRequest } from './PlacementRequest';
export {
  COMES_LATER,
  type CardBatches,
  type ListenerName,
  type PresentableDataListener,
  type PresentableDataRequest,
} from './PresentableDataListener';
export { SlotLayoutLevel, type SlotLayoutMetadata } from './slotLayout';

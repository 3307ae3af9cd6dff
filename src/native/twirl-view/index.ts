export { TwirlView } from './TwirlView';
export type { TwirlViewHandle } from './TwirlViewProps';

export { LiveSentimentView } from './LiveSentimentView';
export type { LiveSentimentHandle } from './LiveSentimentViewProps';

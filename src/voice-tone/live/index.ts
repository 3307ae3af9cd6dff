export { LiveSentimentView } from './LiveSentimentView';

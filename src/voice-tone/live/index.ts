export { LiveSentimentView } from './LiveSentimentView';
export { SheetMessage } from './SheetMessage';

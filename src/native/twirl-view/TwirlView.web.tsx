export { DrawnTwirlView as TwirlView } from './DrawnTwirlView';

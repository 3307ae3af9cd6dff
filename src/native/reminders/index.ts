export { RemindersView } from './RemindersView';

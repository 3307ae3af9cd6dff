// For the developer page alone.
export { SessionResultsBottomSheet } from './results/SessionResultsBottomSheet';

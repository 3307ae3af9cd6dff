// The developer page is the only one that needs this.
export { SessionResultsBottomSheet } from './results/SessionResultsBottomSheet';

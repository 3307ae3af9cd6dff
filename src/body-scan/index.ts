// For the fitness plan. These files never ask it anything in turn.
export { fetchScale, getVbcScans, useVbcScans } from './history';
export type { VbcScan } from './store';

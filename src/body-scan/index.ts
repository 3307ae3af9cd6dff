export type { VbcScan } from './store';

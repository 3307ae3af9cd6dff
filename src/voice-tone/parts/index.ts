export { calculateColumns, type ColumnGrid } from './calculateColumns';
export { UnreachableCaseError } from './UnreachableCaseError';

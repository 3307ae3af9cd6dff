export { FTUEViewState } from './FTUEViewState';

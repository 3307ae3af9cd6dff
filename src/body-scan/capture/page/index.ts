export { PivotCapturePage } from './PivotCapturePage';

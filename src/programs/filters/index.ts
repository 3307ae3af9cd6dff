export { DynamicFilterBottomSheetContent } from './DynamicFilterBottomSheetContent';

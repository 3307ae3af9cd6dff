export { DynamicFilterBottomSheetContent } from './DynamicFilterBottomSheetContent';
export { slugify } from './slugify';
